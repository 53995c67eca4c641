import type { Point } from './geometry';
import { isText } from './layout';
import { contains, isNative, type Scene } from './scene';
import { drawnChildren } from './seen';
import type { View } from './view';

/**
 * Whether Android's screen reader says something where a finger rests. It asks by events of hovering, which go to the
 * topmost views, and end unheard at those that take no touches or keep them from their children.
 */
export function isHeard(scene: Scene, view: View, point: Point): boolean {
  const { pointerEvents } = view.properties;
  if (pointerEvents === 'none' || pointerEvents === 'box-only') return false;
  const nativeIn = (outer: View): View[] =>
    drawnChildren(outer).flatMap((child) => (isNative(child) ? [child] : nativeIn(child)));
  const below = isText(view)
    ? []
    : nativeIn(view).filter((child) => contains(scene.frameOf(child), point));
  return below.length === 0 || below.some((child) => isHeard(scene, child, point));
}
