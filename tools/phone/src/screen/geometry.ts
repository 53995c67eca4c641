import type { Box } from './layout';
import type { View } from './view';

export type Point = readonly [x: number, y: number];

type Step = (point: Point, value: number, way: 1 | -1) => Point;

const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** What a style may do to a view in its place, and how to undo it. */
const steps: Readonly<Record<string, Step>> = {
  rotate([x, y], degrees, way) {
    const angle = way * radians(degrees);
    return [x * Math.cos(angle) - y * Math.sin(angle), x * Math.sin(angle) + y * Math.cos(angle)];
  },
  perspective: (point) => point,
  /** Of a view that leans back only the height changes. */
  rotateX: ([x, y], degrees, way) => [x, y * Math.cos(radians(degrees)) ** way],
  scale: ([x, y], factor, way) => [x * factor ** way, y * factor ** way],
  scaleX: ([x, y], factor, way) => [x * factor ** way, y],
  translateX: ([x, y], distance, way) => [x + way * distance, y],
  translateY: ([x, y], distance, way) => [x, y + way * distance],
};

function stepsOf({ properties }: View): [step: Step, value: number][] {
  const { transform } = properties;
  if (!Array.isArray(transform)) return [];
  return transform.flatMap((part: object) =>
    Object.entries(part).map(([name, value]): [Step, number] => {
      const step = steps[name];
      if (!step) throw new Error(`Nothing here can ${name} a view`);
      return [step, Number.parseFloat(value)];
    }),
  );
}

const middleOf = ({ width, height }: Box): Point => [width / 2, height / 2];

/** From a place within the view to the one around it. */
export function outwards(view: View, box: Box, [x, y]: Point): Point {
  const [middleX, middleY] = middleOf(box);
  const turned = stepsOf(view).reduceRight((point, [step, value]) => step(point, value, 1), [
    x - middleX,
    y - middleY,
  ] as Point);
  return [turned[0] + middleX + box.left, turned[1] + middleY + box.top];
}

export function inwards(view: View, box: Box, [x, y]: Point): Point {
  const [middleX, middleY] = middleOf(box);
  const turned = stepsOf(view).reduce<Point>(
    (point, [step, value]) => step(point, value, -1),
    [x - box.left - middleX, y - box.top - middleY],
  );
  return [turned[0] + middleX, turned[1] + middleY];
}
