import type { Point } from './screen/geometry';
import type { keyboard } from './screen/keyboard';
import { isField } from './screen/layout';
import { aimAt, placeInView, reach, reachField } from './screen/reach';
import type { Screen } from './screen/screen';
import { nameOf, roleOf, seen } from './screen/seen';
import type { View } from './screen/view';
import type { OpenAlert } from './services/alerts';

type Words = string | RegExp;

const PATIENCE_IN_MS = 60_000;

/** Whatever covers or moves a control is gone by then. */
const OBSTACLE_IN_MS = 5000;

/** From one press to the next. */
const CALM_MS = 500;
const TREMBLING_MS = 150;

const fits = (text: string, words: Words) =>
  typeof words === 'string' ? text === words : words.test(text);

const pause = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));

/** Somebody who finds things by what a screen reader says of them. */
export class Patient {
  /** Of the finger, however long the application takes. */
  private time = 0;
  /** Where the finger was last. */
  private place: Point = [0, 0];

  constructor(
    private readonly screen: Screen,
    private readonly alerts: readonly OpenAlert[],
    private readonly moveKeyboard: ReturnType<typeof keyboard>,
  ) {}

  /** Waits until there is something to find. A text says what keeps the patient from it. */
  private async wait<Found extends object | true>(
    what: string,
    look: () => Found | string | false | undefined,
  ): Promise<Found> {
    const end = Date.now() + PATIENCE_IN_MS;
    let hinderedSince = Infinity;
    for (;;) {
      const found = this.screen.isAtRest && look();
      if (found && typeof found !== 'string') return found;
      hinderedSince = found ? Math.min(hinderedSince, Date.now()) : Infinity;
      if (found && Date.now() > hinderedSince + OBSTACLE_IN_MS) throw new Error(`${what} ${found}`);
      if (Date.now() > end)
        throw new Error(`${what} can't be seen. There is:\n${this.read().join('\n')}`);
      await pause(10);
    }
  }

  /** All that can be read at the moment. */
  private read(): string[] {
    const alerts = this.alerts.flatMap(({ text, buttons }) => [
      ...text.split('\n'),
      ...buttons.keys(),
    ]);
    const texts = Array.from(seen(this.screen.scene.views))
      .filter((view) => view.name === 'RCTText' || view.properties.accessibilityLabel)
      .map(nameOf);
    return Array.from(new Set([...alerts, ...texts]));
  }

  private search(isMeant: (view: View) => boolean): View | undefined {
    return Array.from(seen(this.screen.scene.views)).find(isMeant);
  }

  private findAll(role: string, words: Words): readonly View[] {
    return Array.from(seen(this.screen.scene.views)).filter(
      (view) => roleOf(view) === role && fits(nameOf(view), words),
    );
  }

  async see(words: Words) {
    await this.wait(String(words), () => this.read().some((text) => fits(text, words)));
  }

  /** Gives the time, by `performance.now`, at which all of this was drawn. */
  notice(...all: Words[]): Promise<number> {
    return new Promise((resolve) => {
      this.screen.whenDrawn = () => {
        const now = performance.now();
        const texts = this.read();
        if (all.every((words) => texts.some((text) => fits(text, words)))) resolve(now);
      };
    });
  }

  /** Says whether an alert took it. */
  private async tap(afterMs: number, name: Words, role = 'button', place = 0): Promise<boolean> {
    const what = `The ${role} ${name}`;
    const target = await this.wait(what, () => {
      const alert = this.alerts.at(-1);
      if (alert) {
        const [, act] = Array.from(alert.buttons).find(([label]) => fits(label, name)) ?? [];
        return act && { act };
      }
      const view = this.findAll(role, name).at(place);
      return view && reach(this.screen, view);
    });
    this.time += afterMs;
    if ('at' in target) this.touch(target.at);
    else target.act();
    return 'act' in target;
  }

  /** Of several with one name, the place says which: -1 is the last. */
  async press(name: Words, role?: string, place?: number) {
    if (await this.tap(CALM_MS, name, role, place)) await this.rest();
  }

  /** Of several the first that is in view without scrolling. */
  async pressInView(name: Words) {
    const target = await this.wait(`A button ${name} in view`, () =>
      this.findAll('button', name)
        .map((view) => placeInView(this.screen, view))
        .find((place) => place !== undefined),
    );
    this.time += CALM_MS;
    this.touch(target.at);
  }

  /** After a dialog that the phone itself draws, which doesn't tell the time of the finger. */
  readonly rest = () => pause(CALM_MS);

  /** As a trembling hand does: the second tap falls where the first one fell, whatever lies there now. */
  async pressTwice(name: Words, role?: string) {
    await this.tap(CALM_MS, name, role);
    await pause(TREMBLING_MS);
    this.time += TREMBLING_MS;
    this.touch(this.place);
  }

  /** One right after the other, as one who is sure of both. */
  async pressBoth(first: Words, second: Words, role?: string) {
    await this.tap(CALM_MS, first, role);
    await this.tap(TREMBLING_MS, second, role);
  }

  /** Too early for a new screen: what covers it for a moment takes the first tap. */
  async pressEarly(name: Words) {
    const early = await this.wait(`A cover over ${name}`, () => {
      const [button] = this.findAll('button', name);
      const isCovered = button && !placeInView(this.screen, button);
      return isCovered && { at: aimAt(this.screen.scene.frameOf(button)) };
    });
    this.time += CALM_MS;
    this.touch(early.at);
    await this.rest();
    await this.tap(CALM_MS, name);
  }

  /** Turns the pages of the list in front until one has this button. */
  async turnTo(name: Words) {
    await this.wait(`A page with ${name}`, () => {
      const [button] = this.findAll('button', name);
      const list = this.search(({ properties }) => properties.pagingEnabled === true);
      if (!button && list) this.screen.turnPage(list);
      return button;
    });
  }

  async pressOnPage(name: Words) {
    await this.turnTo(name);
    await this.press(name);
  }

  /** Wherever the finger goes, the view on which it came down hears of it. */
  private touch(start: Point, way: readonly Point[] = []) {
    const view = this.screen.scene.at(start);
    this.place = way.at(-1) ?? start;
    if (!view) return;
    const { x, y } = this.screen.scene.frameOf(view);
    const tell = (event: string, [pageX, pageY]: Point, isDown = true) => {
      const finger = {
        identifier: 0,
        target: view.tag,
        pageX,
        pageY,
        locationX: pageX - x,
        locationY: pageY - y,
        timestamp: this.time,
      };
      const touches = isDown ? [finger] : [];
      this.screen.tell(view, event, { ...finger, touches, changedTouches: [finger] });
    };
    tell('topTouchStart', start);
    for (const place of way) tell('topTouchMove', place);
    tell('topTouchEnd', this.place, false);
  }

  /** From the middle of a control, by as much to the right and down as each step says. */
  async drag(name: Words, role: string, ...steps: readonly Point[]) {
    const { at } = await this.wait(`The ${role} ${name}`, () => {
      const [view] = this.findAll(role, name);
      return view && reach(this.screen, view);
    });
    this.time += CALM_MS;
    this.touch(
      at,
      steps.map(([right, down]) => [at[0] + right, at[1] + down]),
    );
  }

  /** What the double tap of a screen reader asks for, or another of its gestures. */
  async activate(name: Words, role: string, actionName = 'activate') {
    const view = await this.wait(`The ${role} ${name}`, () => this.findAll(role, name)[0]);
    if (view.properties.onAccessibilityTap) this.screen.tell(view, 'topAccessibilityTap');
    else this.screen.tell(view, 'topAccessibilityAction', { actionName });
  }

  async fill(label: Words, text: string) {
    const isMeant = (view: View) => isField(view) && fits(nameOf(view), label);
    const find = () =>
      this.wait(`The field ${label}`, () => {
        const field = this.search(isMeant);
        const place = field && reachField(this.screen, field);
        return typeof place === 'object' ? field : place;
      });
    this.screen.tell(await find(), 'topFocus');
    this.moveKeyboard('Show');
    const field = await find();
    this.screen.tell(field, 'topChange', { text, eventCount: 1 });
    this.screen.tell(field, 'topEndEditing', { text });
    this.screen.tell(field, 'topBlur');
    this.moveKeyboard('Hide');
  }

  /** By its place in a drop-down, which iOS opens at a press. */
  async chooseEntry(name: Words, entry: number) {
    const isIos = this.screen.phone.system === 'ios';
    if (isIos) await this.press(name);
    const picker = await this.wait(`The picker ${name}`, () =>
      this.search((view) => /^RNC.*Picker$/.test(view.name) && (isIos || fits(nameOf(view), name))),
    );
    if (isIos) {
      this.screen.tell(picker, 'topChange', { newValue: entry });
      await this.press('Done');
    } else {
      this.screen.tell(picker, 'topSelect', { position: entry });
      await this.rest();
    }
  }

  /** On the wheels that iOS draws within the page. Android's own dialog keeps what it proposes. */
  async chooseTime(timestamp: number): Promise<void> {
    if (this.screen.phone.system === 'android') return this.rest();
    const isWheel = ({ name }: View) => name === 'RNDateTimePicker';
    const wheel = await this.wait('A wheel', () => this.search(isWheel));
    this.screen.tell(wheel, 'topChange', { timestamp });
    await this.press('Done');
  }
}
