import type { Host } from '../services/host';
import type { Point } from './geometry';
import { layOut, nowhere, type Box, type Boxes } from './layout';
import { Scene, scrolls } from './scene';
import { ScreenReader } from './screen-reader';
import { drawn } from './seen';
import { withDescendants, type View } from './view';

/** What comes of an event is drawn at once, and all else when there is time. */
export const priorities = { default: 0, discrete: 1, continuous: 2, idle: 3 };

/** A list that has just stopped takes a touch for one that holds it. */
const SETTLING_IN_MS = 20;

const FRAME_IN_MS = 16;

const start: Point = [0, 0];

const isSame = (one: Box, other: Box | undefined) =>
  one.left === other?.left &&
  one.top === other.top &&
  one.width === other.width &&
  one.height === other.height;

/** What stays where it is in the window while other things come above it. */
function anchorOf(list: View, before: Boxes, y: number): View | undefined {
  const { maintainVisibleContentPosition: rule } = list.properties;
  if (typeof rule !== 'object' || !rule || !('minIndexForVisible' in rule)) return undefined;
  const parts = list.children.at(-1)?.children.slice(Number(rule.minIndexForVisible)) ?? [];
  const known = parts.filter(({ tag }) => before.has(tag));
  const endOf = ({ tag }: View) => {
    const { top, height } = before.get(tag) ?? nowhere;
    return top + height;
  };
  return known.find((part) => endOf(part) > y) ?? known.at(-1);
}

const isMeantOnItsSide = (views: readonly View[]) =>
  Array.from(drawn(views), ({ properties }) => properties.screenOrientation).findLast(Boolean) ===
  'landscape';

/** What is drawn, and what the application is told of it. */
export class Screen {
  scene: Scene;
  /** How React Native hears of events. */
  hear: (instance: unknown, event: string, details: object) => void = () => undefined;
  priority = priorities.default;
  whenDrawn: () => void = () => undefined;
  whenScrolled: (list: View, details: object) => void = () => undefined;
  /** What the pages in web views were told, by the tags of these. */
  readonly posted = new Map<number, readonly string[]>();
  private isOnItsSide = false;
  private openModals = new Set<number>();
  private readonly offsets = new Map<number, Point>();
  private scrolling = 0;
  /** Of the last frame. */
  private boxesInView: Boxes = new Map();

  keyboardHeight = 0;
  readonly reader: ScreenReader;

  constructor(
    readonly phone: Pick<Host, 'display' | 'soon' | 'system' | 'turn'>,
    private readonly enter: <Value>(value: Value) => Value,
  ) {
    this.scene = this.sceneOf([], new Map());
    this.reader = new ScreenReader(phone.system);
  }

  /** For somebody who only looks around: the application hears nothing of it. */
  copy(): Screen {
    const copy = new Screen(this.phone, this.enter);
    for (const [tag, offset] of this.offsets) copy.offsets.set(tag, offset);
    copy.scene = copy.sceneOf(this.scene.views, this.scene.boxes);
    return copy;
  }

  private readonly offsetOf = ({ tag }: View): Point => this.offsets.get(tag) ?? start;

  private readonly sceneOf = (views: readonly View[], boxes: Boxes) =>
    new Scene(views, boxes, this.phone, this.offsetOf);

  tell(view: View, event: string, details: object = {}) {
    this.priority = priorities.discrete;
    this.hear(view.instance, event, this.enter({ target: view.tag, ...details }));
    this.priority = priorities.default;
  }

  draw(views: readonly View[]) {
    const { boxes: before } = this.scene;
    const isOnItsSide = isMeantOnItsSide(views);
    const hasTurned = isOnItsSide !== this.isOnItsSide;
    this.isOnItsSide = isOnItsSide;
    if (hasTurned) this.phone.turn(isOnItsSide);
    const boxes = layOut(views, this.phone, before);
    this.scene = this.sceneOf(views, boxes);
    const openBefore = this.openModals;
    this.openModals = new Set();
    for (const view of withDescendants(views)) {
      const { onLayout, visible } = view.properties;
      const box = boxes.get(view.tag);
      if (onLayout && box && !isSame(box, before.get(view.tag))) {
        const { left: x, top: y, width, height } = box;
        this.phone.soon(() => this.tell(view, 'topLayout', { layout: { x, y, width, height } }));
      }
      if (view.name === 'RNCSafeAreaProvider' && (hasTurned || !before.has(view.tag)))
        this.phone.soon(() => this.tellInsets(view));
      if (scrolls(view)) this.keepPlace(view, before);
      if (visible === true) this.openModals.add(view.tag);
      // Only iOS draws a modal that closes.
      if (visible === false && openBefore.has(view.tag)) {
        this.phone.soon(() => this.tell(view, 'topDismiss'));
      }
    }
    setTimeout(() => (this.boxesInView = boxes), FRAME_IN_MS);
    // What the same task asks for afterwards comes earlier.
    this.phone.soon(() => this.reader.look(views));
    this.whenDrawn();
  }

  private tellInsets(provider: View) {
    const { width, height, edges: insets } = this.phone.display;
    this.tell(provider, 'topInsetsChange', { insets, frame: { x: 0, y: 0, width, height } });
  }

  /** A list may go along with what is in view, and ends where its content ends. */
  private keepPlace(list: View, before: Boxes) {
    const [x, y] = this.offsetOf(list);
    const anchor = anchorOf(list, before, y);
    const shift = anchor ? this.scene.boxOf(anchor).top - (before.get(anchor.tag)?.top ?? 0) : 0;
    this.scroll(list, x, y + shift, false);
  }

  /** For the application. Android does so before the layout of the same frame: no further than to the old end. */
  scrollTo(list: View, x: number, y: number, isAnimated: boolean) {
    const isLate = this.phone.system === 'android' && this.boxesInView.has(list.tag);
    this.scroll(list, x, y, isAnimated, isLate ? this.boxesInView : undefined);
  }

  /** Says whether it moved. */
  private scroll(
    list: View,
    x: number,
    y: number,
    isAnimated: boolean,
    boxes = this.scene.boxes,
  ): boolean {
    const { width, height } = boxes.get(list.tag) ?? nowhere;
    const content = boxes.get((list.children.at(-1) ?? list).tag) ?? nowhere;
    const contentOffset = {
      x: Math.max(0, Math.min(x, content.width - width)),
      y: Math.max(0, Math.min(y, content.height - height)),
    };
    const [left, top] = this.offsetOf(list);
    if (contentOffset.x === left && contentOffset.y === top) return false;
    const details = {
      contentOffset,
      contentSize: { width: content.width, height: content.height },
      layoutMeasurement: { width, height },
      contentInset: { top: 0, right: 0, bottom: 0, left: 0 },
      zoomScale: 1,
    };
    this.offsets.set(list.tag, [contentOffset.x, contentOffset.y]);
    this.scrolling++;
    this.phone.soon(() => {
      this.whenScrolled(list, details);
      this.tell(list, 'topScroll', details);
      if (isAnimated) this.tell(list, 'topMomentumScrollEnd', details);
      setTimeout(() => this.scrolling--, SETTLING_IN_MS);
    });
    return true;
  }

  scrollBy(list: View, x: number, y: number): boolean {
    const [left, top] = this.offsetOf(list);
    return this.scroll(list, left + x, top + y, false);
  }

  post(view: View, text: string) {
    this.posted.set(view.tag, [...(this.posted.get(view.tag) ?? []), text]);
  }

  get isAtRest(): boolean {
    return !this.scrolling;
  }

  /** To the next page of a list, and from the last one to the first. */
  turnPage(list: View) {
    const { width } = this.scene.boxOf(list);
    const [x, y] = this.offsetOf(list);
    const isLast = x + width >= this.scene.boxOf(list.children.at(-1) ?? list).width;
    this.scroll(list, isLast ? 0 : x + width, y, true);
  }
}
