import type { System } from '../build/types';
import { isNative } from './scene';
import { drawnChildren, isInvisible } from './seen';
import type { Properties, View } from './view';

/** What a screen reader passes over. */
const isHidden = (view: View) =>
  view.properties.importantForAccessibility === 'no-hide-descendants' ||
  view.properties.accessibilityElementsHidden === true ||
  isInvisible(view);

const heardChildren = (view: View) => drawnChildren(view).filter((child) => !isHidden(child));

export function* heard(views: readonly View[]): Generator<View> {
  for (const view of views) {
    yield view;
    yield* heard(heardChildren(view));
  }
}

export const textOf = (view: View): string =>
  view.name === 'RCTRawText'
    ? String(view.properties.text)
    : heardChildren(view).map(textOf).join('');

/** A box that only lays out takes what it would say with it. */
const spokenOf = (view: View): Properties => (isNative(view) ? view.properties : {});

export function nameOf(view: View): string {
  const { accessibilityLabel: label } = spokenOf(view);
  return typeof label === 'string' ? label : textOf(view);
}

export function roleOf(view: View) {
  const { role, accessibilityRole } = spokenOf(view);
  return role ?? accessibilityRole;
}

/** Without a text, iOS says how far a number is on its way. */
export function valueOf(view: View, system: System): string {
  const { text, min, now, max } = Object(spokenOf(view).accessibilityValue);
  if (text !== undefined || system === 'android') return String(text ?? now);
  return `${Math.round((100 * now) / (max - min))}%`;
}

/** What Android says as soon as it changes, by the tags of its places. */
export const liveTexts = (views: readonly View[]): ReadonlyMap<number, string> =>
  new Map(
    Array.from(heard(views))
      .filter((view) => /polite|assertive/.test(String(spokenOf(view).accessibilityLiveRegion)))
      .map((view) => [view.tag, nameOf(view)]),
  );
