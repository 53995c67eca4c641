import { KEYBOARD_HEIGHT, type keyboard } from './screen/keyboard';
import type { Screen } from './screen/screen';
import { nameOf, roleOf, seen } from './screen/seen';
import type { View } from './screen/view';
import type { OpenAlert } from './services/alerts';

type Words = string | RegExp;

const PATIENCE_IN_MS = 60_000;

/** From one press to the next. */
const CALM_MS = 500;
const TREMBLING_MS = 150;

const fits = (text: string, words: Words) =>
  typeof words === 'string' ? text === words : words.test(text);

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** What a phone finds under a finger that presses a control. */
function innermost(control: View): View {
  const inner = control.children.findLast(
    (view) =>
      view.name !== 'RCTRawText' &&
      !roleOf(view) &&
      !/none/.test(String(view.properties.pointerEvents)),
  );
  return inner && control.properties.pointerEvents !== 'box-only' ? innermost(inner) : control;
}

/** Somebody who finds things by what a screen reader says of them. */
export class Patient {
  /** Of the finger, however long the application takes. */
  private time = 0;

  constructor(
    private readonly screen: Screen,
    private readonly alerts: readonly OpenAlert[],
    private readonly moveKeyboard: ReturnType<typeof keyboard>,
  ) {}

  /** Waits until there is something to find. */
  private async wait<Found>(what: string, look: () => Found | undefined): Promise<Found> {
    const end = Date.now() + PATIENCE_IN_MS;
    for (;;) {
      const found = this.screen.isAtRest ? look() : undefined;
      if (found) return found;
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
    const texts = Array.from(seen(this.screen.views))
      .filter((view) => view.name === 'RCTText' || view.properties.accessibilityLabel)
      .map(nameOf);
    return Array.from(new Set([...alerts, ...texts]));
  }

  private search(isMeant: (view: View) => boolean): View | undefined {
    return Array.from(seen(this.screen.views)).find(isMeant);
  }

  private findAll(role: string, words: Words): readonly View[] {
    return Array.from(seen(this.screen.views)).filter(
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
    const act = await this.wait(`The ${role} ${name}`, () => {
      const alert = this.alerts.at(-1);
      if (alert) return Array.from(alert.buttons).find(([label]) => fits(label, name))?.[1];
      const view = this.findAll(role, name).at(place);
      return view && (() => this.touch(view));
    });
    const isAlert = this.alerts.length > 0;
    this.time += afterMs;
    act();
    return isAlert;
  }

  /** Of several with one name, the place says which: -1 is the last. */
  async press(name: Words, role?: string, place?: number) {
    if (await this.tap(CALM_MS, name, role, place)) await this.rest();
  }

  /** After a dialog that the phone itself draws, which doesn't tell the time of the finger. */
  readonly rest = () => pause(CALM_MS);

  /** As a trembling hand does: the second tap falls on the button that has come to lie there. */
  async pressTwice(name: Words, below: Words, role?: string) {
    await this.tap(CALM_MS, name, role);
    await pause(1);
    await this.tap(TREMBLING_MS, below, role);
  }

  /** Too early for a new screen: what covers it for a moment takes the first tap. */
  async pressEarly(name: Words) {
    const isSheet = ({ properties }: View) => properties.nativeID === 'sheet';
    const sheet = await this.wait('What covers the screen', () => this.search(isSheet));
    this.time += CALM_MS;
    this.touch(sheet);
    await this.rest();
    await this.tap(TREMBLING_MS, name);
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

  private touch(control: View) {
    const view = innermost(control);
    const place = { pageX: 20, pageY: 20, locationX: 20, locationY: 20 };
    const finger = { identifier: 0, target: view.tag, ...place };
    const timestamp = this.time;
    const tell = (event: string, touches: readonly object[]) => {
      const changedTouches = [{ ...finger, timestamp }];
      this.screen.tell(view, event, { ...finger, timestamp, touches, changedTouches });
    };
    tell('topTouchStart', [finger]);
    tell('topTouchEnd', []);
  }

  /** What the double tap of a screen reader asks for. */
  async activate(name: Words, role: string) {
    const view = await this.wait(`The ${role} ${name}`, () => this.findAll(role, name)[0]);
    if (view.properties.onAccessibilityTap) this.screen.tell(view, 'topAccessibilityTap');
    else this.screen.tell(view, 'topAccessibilityAction', { actionName: 'activate' });
  }

  async fill(label: Words, text: string) {
    const isMeant = (view: View) => view.name.includes('TextInput') && fits(nameOf(view), label);
    const field = await this.wait(`The field ${label}`, () => this.search(isMeant));
    this.screen.tell(field, 'topFocus');
    this.moveKeyboard('Show');
    await this.wait(`The field ${label}, above the keyboard,`, () =>
      this.search(
        (view) =>
          view.properties.paddingBottom === KEYBOARD_HEIGHT &&
          Array.from(seen(view.children)).some(isMeant),
      ),
    );
    this.screen.tell(field, 'topChange', { text, eventCount: 1 });
    this.screen.tell(field, 'topEndEditing', { text });
    this.screen.tell(field, 'topBlur');
    this.moveKeyboard('Hide');
  }

  /** Turns a wheel that iOS draws within the page. */
  async turn(wheel: 'RNCPicker' | 'RNDateTimePicker', choice: object) {
    const view = await this.wait(wheel, () => this.search(({ name }) => name === wheel));
    this.screen.tell(view, 'topChange', choice);
  }
}
