import type { System } from '../build/types';
import type { Behaviours } from '../calls';
import { heard, liveTexts } from './heard';
import { isNative } from './scene';
import type { View } from './view';

/** What a blind patient hears without asking, and where the reading goes on. */
export class ScreenReader {
  readonly said: string[] = [];
  /** The tag of a view. */
  place: number | undefined;
  private views: readonly View[] = [];
  private live: ReadonlyMap<number, string> = new Map();

  constructor(private readonly system: System) {}

  look(views: readonly View[]) {
    const before = this.live;
    this.views = views;
    // iOS knows no live regions.
    if (this.system === 'android') this.live = liveTexts(views);
    for (const [tag, text] of this.live) if (text && text !== before.get(tag)) this.said.push(text);
  }

  /** Only to what it has found there. */
  goTo({ tag }: View) {
    const isThere = Array.from(heard(this.views)).some(
      (view) => view.tag === tag && isNative(view),
    );
    if (isThere) this.place = tag;
  }
}

export function announcements({ said }: ScreenReader): Behaviours {
  const announceForAccessibility = (text: string) => void said.push(text);
  return {
    AccessibilityInfo: { announceForAccessibility },
    AccessibilityManager: {
      announceForAccessibility,
      announceForAccessibilityWithOptions: announceForAccessibility,
    },
  };
}
