import type { View } from './view';

const isDrawn = ({ name, properties }: View) =>
  properties.display !== 'none' &&
  !(name === 'RNSScreen' && properties.activityState === 0) &&
  !(name === 'RNSScreenStackHeaderConfig' && properties.hidden);

const layerOf = ({ properties }: View) => Number(properties.zIndex ?? 0);

/** From the lowest one. Of screens that lie above each other only the last one can be seen. */
export const drawnChildren = ({ name, children }: View) =>
  (name === 'RNSScreenStack' ? children.slice(-1) : children)
    .filter(isDrawn)
    .toSorted((one, other) => layerOf(one) - layerOf(other));

export function* drawn(views: readonly View[]): Generator<View> {
  for (const view of views) {
    yield view;
    yield* drawn(drawnChildren(view));
  }
}

/** What the application calls the screen in front. */
export function screenName(views: readonly View[]): string {
  const front = Array.from(drawn(views)).findLast(({ properties }) => properties.screenId);
  return String(front?.properties.screenId).replace(/-.*/, '');
}

/** The least that systems take for something to see. */
const FAINTEST = 0.01;

export const isInvisible = ({ properties }: View) => Number(properties.opacity ?? 1) < FAINTEST;

/** What a screen reader passes over. */
const isHidden = (view: View) =>
  view.properties.importantForAccessibility === 'no-hide-descendants' ||
  view.properties.accessibilityElementsHidden === true ||
  isInvisible(view);

const seenChildren = (view: View) => drawnChildren(view).filter((child) => !isHidden(child));

export function* seen(views: readonly View[]): Generator<View> {
  for (const view of views) {
    yield view;
    yield* seen(seenChildren(view));
  }
}

export const textOf = (view: View): string =>
  view.name === 'RCTRawText'
    ? String(view.properties.text)
    : seenChildren(view).map(textOf).join('');

/** What a screen reader says. */
export function nameOf(view: View): string {
  const { accessibilityLabel: label } = view.properties;
  return typeof label === 'string' ? label : textOf(view);
}

export const roleOf = ({ properties }: View) => properties.role ?? properties.accessibilityRole;
