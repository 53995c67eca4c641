import type { View } from './view';

/** What a screen reader passes over. */
const isHidden = ({ name, properties }: View) =>
  properties.importantForAccessibility === 'no-hide-descendants' ||
  properties.accessibilityElementsHidden === true ||
  properties.display === 'none' ||
  (name === 'RNSScreen' && properties.activityState === 0);

/** Of screens that lie above each other only the last one can be seen. */
const seenChildren = ({ name, children }: View) =>
  (name === 'RNSScreenStack' ? children.slice(-1) : children).filter((child) => !isHidden(child));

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
