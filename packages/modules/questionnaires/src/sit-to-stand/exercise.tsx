import { Drawing } from '@ql/frontend/drawings';
import { useTheme } from '@ql/frontend/theme';
import { prefersLessMotion } from '@ql/platform/animation';
import { useEffect, useState } from 'react';
import { Circle, Path } from 'react-native-svg';

/** In milliseconds, anew for each picture; it stands still while nothing moves. */
function useFrameTime(isMoving: boolean) {
  const [time, setTime] = useState(0);
  useEffect(() => {
    if (!isMoving) return undefined;
    let frame = requestAnimationFrame(function draw(now) {
      setTime(now);
      frame = requestAnimationFrame(draw);
    });
    return () => cancelAnimationFrame(frame);
  }, [isMoving]);
  return time;
}

type Point = readonly [x: number, y: number];

/** From a joint to the next one; no degrees point upwards, 90 to the right. */
function limb([x, y]: Point, length: number, degrees: number): Point {
  const angle = (degrees * Math.PI) / 180;
  return [x + length * Math.sin(angle), y - length * Math.cos(angle)];
}

const lineThrough = (...points: readonly Point[]) =>
  `M${points.map((point) => point.map((value) => value.toFixed(1)).join(' ')).join('L')}`;

const CYCLE_MS = 4000;
const FOOT: Point = [186, 208];
const ANKLE: Point = [166, 208];

/** Somebody who stands up from a chair without using the hands, and sits down again. */
export function Exercise({ isMoving }: { readonly isMoving: boolean }) {
  const { primitives, assessment } = useTheme();
  const wave = 0.5 - 0.7 * Math.cos((2 * Math.PI * useFrameTime(isMoving)) / CYCLE_MS);
  const glided = Math.min(1, Math.max(0, wave));
  const risen = prefersLessMotion() ? Math.round(glided) : glided;

  const lean = 40 * Math.sin(Math.PI * risen);
  const knee = limb(ANKLE, 53, lean / 4);
  const hip = limb(knee, 53, -90 * (1 - risen));
  const shoulder = limb(hip, 56, lean);
  const head = limb(shoulder, 26, lean);
  const elbow = limb(shoulder, 32, lean + 165);
  const hand = limb(elbow, 26, lean + 65);
  const line = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;
  return (
    <Drawing width="100%" viewBox="0 0 300 220" style={{ aspectRatio: 300 / 220 }}>
      <Path
        {...line}
        stroke={primitives.colors.grey.base}
        strokeWidth={7}
        d="M90 80V213M90 167H142V213"
      />
      <Path
        {...line}
        stroke={assessment.footerButtonTint}
        strokeWidth={17}
        d={lineThrough(FOOT, ANKLE, knee, hip, shoulder)}
      />
      <Circle cx={head[0]} cy={head[1]} r={16} fill={assessment.footerButtonTint} />
      <Path
        {...line}
        stroke={assessment.footerColor}
        strokeWidth={9}
        d={lineThrough(shoulder, elbow, hand)}
      />
    </Drawing>
  );
}
