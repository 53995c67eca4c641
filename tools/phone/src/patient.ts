import type { Point } from './screen/geometry';
import { heard, nameOf, roleOf, valueOf } from './screen/heard';
import type { keyboard } from './screen/keyboard';
import { isField } from './screen/layout';
import { aimAt, middleOf, placeInView, reach, reachField } from './screen/reach';
import type { Screen } from './screen/screen';
import { isSlider, slide } from './screen/slide';
import { withDescendants, type View } from './screen/view';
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
    const texts = Array.from(heard(this.screen.scene.views))
      .filter((view) => view.name === 'RCTText' || view.properties.accessibilityLabel)
      .map(nameOf);
    return Array.from(new Set([...alerts, ...texts]));
  }

  private search(isMeant: (view: View) => boolean): View | undefined {
    return Array.from(heard(this.screen.scene.views)).find(isMeant);
  }

  private findAll(role: string, words: Words): readonly View[] {
    return Array.from(heard(this.screen.scene.views)).filter(
      (view) => roleOf(view) === role && fits(nameOf(view), words),
    );
  }

  async see(words: Words) {
    await this.wait(String(words), () => this.read().some((text) => fits(text, words)));
  }

  /** What the screen reader says by itself, in its order. */
  async hear(words: Words) {
    const { said } = this.screen.reader;
    await this.wait(`"${words}", said by itself,`, () => said.some((text) => fits(text, words)));
    said.splice(0, said.findIndex((text) => fits(text, words)) + 1);
  }

  /** Waits until the screen reader goes on there. */
  async readFrom(words: Words) {
    await this.wait(`The reading from ${words}`, () =>
      this.search((view) => view.tag === this.screen.reader.place && fits(nameOf(view), words)),
    );
  }

  async valueOf(name: Words, role: string): Promise<string> {
    const view = await this.wait(`The ${role} ${name}`, () => this.findAll(role, name)[0]);
    return valueOf(view, this.screen.phone.system);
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

  /**
   * Wherever the finger goes, the view on which it came down hears of it. iPhones tell at once of others that come
   * down, move or leave with it anywhere on the screen, in any order.
   */
  private fingerAt(start: Point, hasPalm = false) {
    const view = this.screen.scene.at(start);
    const { x, y } = view ? this.screen.scene.frameOf(view) : { x: 0, y: 0 };
    return (event: string, place: Point, isDown = true) => {
      this.place = place;
      if (!view) return;
      const [pageX, pageY] = place;
      const finger = {
        identifier: 0,
        target: view.tag,
        pageX,
        pageY,
        locationX: pageX - x,
        locationY: pageY - y,
        timestamp: this.time,
      };
      const other = { ...finger, identifier: event === 'topTouchStart' ? 1 : 2 };
      const all = hasPalm ? [other, finger] : [finger];
      const touches = isDown ? all : [];
      this.screen.tell(view, event, { ...all[0], touches, changedTouches: all });
    };
  }

  private touch(place: Point) {
    const tell = this.fingerAt(place);
    tell('topTouchStart', place);
    tell('topTouchEnd', place, false);
  }

  /** From the middle of a slider, whose thumb is taken to lie there, by so much to the right and down. */
  async slide(name: Words, way: Point) {
    const { at } = await this.wait(`The slider ${name}`, () => {
      const [control] = this.findAll('adjustable', name);
      const slider = control && Array.from(withDescendants([control])).find(isSlider);
      return slider && reach(this.screen, slider);
    });
    this.time += CALM_MS;
    await slide(this.screen, at, way, this.fingerAt(at, this.screen.phone.system === 'ios'));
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

  /** It still turns when "Done" is pressed, and tells what is chosen only once it stands still. */
  private async turnWheel(wheel: View, chosen: object) {
    const [x, y] = middleOf(this.screen.scene.frameOf(wheel));
    const tell = this.fingerAt([x, y]);
    tell('topTouchStart', [x, y]);
    tell('topTouchMove', [x, y - 20]);
    tell('topTouchEnd', [x, y - 20], false);
    await this.tap(CALM_MS, 'Done');
    this.screen.tell(wheel, 'topChange', chosen);
    await this.rest();
  }

  /** By its place in a drop-down, which iOS opens at a press. */
  async chooseEntry(name: Words, entry: number) {
    const isIos = this.screen.phone.system === 'ios';
    if (isIos) await this.press(name);
    const picker = await this.wait(`The picker ${name}`, () =>
      this.search((view) => /^RNC.*Picker$/.test(view.name) && (isIos || fits(nameOf(view), name))),
    );
    if (isIos) {
      await this.turnWheel(picker, { newValue: entry });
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
    await this.turnWheel(wheel, { timestamp });
  }
}
