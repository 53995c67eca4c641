import type { Point } from './geometry';
import { scrolls } from './scene';
import type { Screen } from './screen';
import type { View } from './view';

type TellFinger = (event: string, place: Point, isDown?: boolean) => void;

export const isSlider = ({ name }: View) => name === 'RNCSlider';

const DRAWN_IN_MS = 100;

/**
 * A finger goes straight from the thumb of a slider, by so much to the right and down. A page that may scroll that
 * way takes it, and on iPhones one that only bounces. Else Android's slider holds what only goes across it for a
 * tap, and the iPhone's tells of a slide.
 */
export async function slide(
  screen: Screen,
  from: Point,
  [right, down]: Point,
  tellFinger: TellFinger,
) {
  const slider = screen.scene.at(from);
  if (!slider || !isSlider(slider)) throw new Error('There is no slider');
  const isAndroid = screen.phone.system === 'android';
  const { width, height } = screen.scene.frameOf(slider);
  const isLevel = Math.abs(right) > Math.abs(down);
  const isAlong = isLevel === width > height;
  const bounce = isLevel ? 'alwaysBounceHorizontal' : 'alwaysBounceVertical';
  const { minimumValue: lowest, maximumValue: highest } = slider.properties;
  const start = () => screen.tell(slider, 'topRNCSliderSlidingStart', { value: lowest });
  const change = () =>
    screen.tell(slider, isAndroid ? 'topChange' : 'topRNCSliderValueChange', { value: highest });
  const complete = (value: unknown) =>
    screen.tell(slider, 'topRNCSliderSlidingComplete', { value });
  const to: Point = [from[0] + right, from[1] + down];

  tellFinger('topTouchStart', from);
  if (!isAndroid) start();
  await new Promise((resolve) => setTimeout(resolve, DRAWN_IN_MS));
  const isTaken = screen.scene
    .around(slider)
    .some(
      (list) =>
        scrolls(list) &&
        list.properties.scrollEnabled !== false &&
        (screen.scrollBy(list, -right, -down) || (!isAndroid && list.properties[bounce] === true)),
    );
  if (isTaken && isAndroid) {
    tellFinger('topTouchCancel', to, false);
    return;
  }
  if (isTaken) complete(lowest);
  else if (isAlong) {
    if (isAndroid) start();
    change();
  }
  tellFinger('topTouchMove', to);
  tellFinger('topTouchEnd', to, false);
  if (isTaken) return;
  if (isAndroid && !isAlong) {
    start();
    change();
  }
  complete(isAndroid || isAlong ? highest : lowest);
}
