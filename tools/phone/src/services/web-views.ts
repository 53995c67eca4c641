import type { System } from '../build/types';
import type { Behaviours } from '../calls';
import type { Screen } from '../screen/screen';
import { withDescendants, type View } from '../screen/view';

/** By the number of each question, whether the page may go where it wants to. */
type Answers = Map<number, boolean>;

export const webViews = (answers: Answers): Behaviours => ({
  RNCWebViewModule: {
    shouldStartLoadWithLockIdentifier: (mayGo: boolean, question: number) =>
      void answers.set(question, mayGo),
  },
});

/** How Android tells of a page in a release: past the view. */
export interface AndroidWebViews {
  readonly onMessage: (event: object) => void;
  readonly onShouldStartLoadWithRequest: (event: object) => void;
}

interface Surroundings {
  readonly system: System;
  readonly screen: Screen;
  readonly answers: Answers;
  readonly tellAndroid: (event: keyof AndroidWebViews, details: object) => void;
}

/** A page in a web view, played by the test. */
export class WebPage {
  constructor(
    private readonly view: View,
    private readonly surroundings: Surroundings,
  ) {}

  get address() {
    const { newSource } = this.view.properties;
    const hasAddress = typeof newSource === 'object' && newSource && 'uri' in newSource;
    return hasAddress ? String(newSource.uri) : '';
  }

  /** What the application has said to it. */
  get heard(): readonly string[] {
    return this.surroundings.screen.posted.get(this.view.tag) ?? [];
  }

  private tell(event: keyof AndroidWebViews, details: object) {
    const { system, screen, tellAndroid } = this.surroundings;
    if (system === 'ios') return screen.tell(this.view, event.replace('on', 'top'), details);
    const { messagingModuleName } = this.view.properties;
    tellAndroid(event, { nativeEvent: details, messagingModuleName });
  }

  say(data: string, address = this.address) {
    const url = this.surroundings.system === 'ios' ? address : new URL(address).origin;
    this.tell('onMessage', { url, data });
  }

  /** Wants to go elsewhere, and tells whether it may. */
  ask(url: string, isTopFrame = true): boolean | undefined {
    const { answers, system } = this.surroundings;
    const lockIdentifier = answers.size + 1;
    const frame = system === 'ios' ? { isTopFrame } : {};
    this.tell('onShouldStartLoadWithRequest', { url, lockIdentifier, ...frame });
    return answers.get(lockIdentifier);
  }

  /** Goes without waiting for an answer, as on a phone that is too busy to give one. */
  go(url: string) {
    this.surroundings.screen.tell(this.view, 'topLoadingStart', { url });
  }
}

export const webPages = (surroundings: Surroundings): readonly WebPage[] =>
  Array.from(withDescendants(surroundings.screen.scene.views))
    .filter(({ name }) => name === 'RNCWebView')
    .map((view) => new WebPage(view, surroundings));
