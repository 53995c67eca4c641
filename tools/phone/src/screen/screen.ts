import { HEIGHT, WIDTH } from './layout';
import { withDescendants, type View } from './view';

/** What comes of an event is drawn at once, and all else when there is time. */
export const priorities = { default: 0, discrete: 1, continuous: 2, idle: 3 };

/** A list that has just stopped takes a touch for one that holds it. */
const SETTLING_IN_MS = 20;

const size = { width: WIDTH, height: HEIGHT };
const frame = { x: 0, y: 0, ...size };
const insets = { top: 40, right: 0, bottom: 20, left: 0 };

/** What is drawn, and what the application is told of it. */
export class Screen {
  views: readonly View[] = [];
  /** How React Native hears of events. */
  hear: (instance: unknown, event: string, details: object) => void = () => undefined;
  priority = priorities.default;
  whenDrawn: () => void = () => undefined;
  /** What the pages in web views were told, by the tags of these. */
  readonly posted = new Map<number, readonly string[]>();
  private drawn = new Set<number>();
  private openModals = new Set<number>();
  private readonly offsets = new Map<number, number>();
  private scrolling = 0;

  constructor(
    /** Runs it as soon as the application is idle. */
    readonly soon: (action: () => void) => void,
    private readonly enter: <Value>(value: Value) => Value,
  ) {}

  tell(view: View, event: string, details: object = {}) {
    this.priority = priorities.discrete;
    this.hear(view.instance, event, this.enter({ target: view.tag, ...details }));
    this.priority = priorities.default;
  }

  draw(views: readonly View[]) {
    this.views = views;
    const before = this.drawn;
    const openBefore = this.openModals;
    this.drawn = new Set();
    this.openModals = new Set();
    for (const view of withDescendants(views)) {
      this.drawn.add(view.tag);
      if (!before.has(view.tag)) this.soon(() => this.appear(view));
      const { visible } = view.properties;
      if (visible === true) this.openModals.add(view.tag);
      // Only iOS draws a modal that closes.
      if (visible === false && openBefore.has(view.tag)) {
        this.soon(() => this.tell(view, 'topDismiss'));
      }
    }
    this.whenDrawn();
  }

  private appear(view: View) {
    if (view.properties.onLayout) this.tell(view, 'topLayout', { layout: frame });
    if (view.name === 'RNCSafeAreaProvider') this.tell(view, 'topInsetsChange', { insets, frame });
  }

  scroll(view: View, x: number, y: number, isAnimated: boolean) {
    const details = {
      contentOffset: { x, y },
      contentSize: size,
      layoutMeasurement: size,
      contentInset: { top: 0, right: 0, bottom: 0, left: 0 },
      zoomScale: 1,
    };
    this.offsets.set(view.tag, x);
    this.scrolling++;
    this.soon(() => {
      this.tell(view, 'topScroll', details);
      if (isAnimated) this.tell(view, 'topMomentumScrollEnd', details);
      setTimeout(() => this.scrolling--, SETTLING_IN_MS);
    });
  }

  post(view: View, text: string) {
    this.posted.set(view.tag, [...(this.posted.get(view.tag) ?? []), text]);
  }

  get isAtRest(): boolean {
    return !this.scrolling;
  }

  /** To the next page of a list, and from the last one to the first. */
  turnPage(list: View) {
    const width = WIDTH - 2 * Number(list.properties.marginHorizontal ?? 0);
    const pages = list.children[0]?.children.length ?? 1;
    const next = (this.offsets.get(list.tag) ?? 0) + width;
    this.scroll(list, next < pages * width ? next : 0, 0, true);
  }
}
