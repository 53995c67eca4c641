import { Big } from 'big.js';

import { MassUnit, type Quantity } from './units';

const POUNDS_IN_STONE = 14;

const stonesAndPounds = (pounds: Big) =>
  [pounds.div(POUNDS_IN_STONE).round(0, Big.roundDown), pounds.mod(POUNDS_IN_STONE)] as const;

/** The same quantity on a badge, with its unit below; on a chart; and on Today. */
export function quantityWords({ value, unit }: Quantity) {
  const exact = new Big(value);
  if (unit === MassUnit.GRAM) {
    const kilograms = exact.div(1000);
    return {
      badge: [kilograms.toString(), 'kg'],
      chart: `${kilograms.round(2).toString()} kg`,
      today: `${kilograms.toPrecision(3)} kg`,
    } as const;
  }
  if (unit === MassUnit.POUND) {
    const [stones, pounds] = stonesAndPounds(exact.round());
    const [chartStones, chartPounds] = stonesAndPounds(exact.round(1));
    return {
      badge: [`${stones.toString()} st`, `${pounds.toString()} lb`],
      chart: `${chartStones.toString()}st ${chartPounds.toString()}lb`,
      today: `${exact.div(POUNDS_IN_STONE).toPrecision(3)} st`,
    } as const;
  }
  const text = `${value} ${unit.displayName}`;
  return { badge: [String(value), unit.displayName], chart: text, today: text } as const;
}
