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
