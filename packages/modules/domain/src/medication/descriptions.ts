import {
  formatDate,
  formatTime,
  StandardDateFormat,
  toCommaSeperatedString,
  withCapital,
} from '@ql/core/formatting';

import type { PendingAdministration } from './administrations';
import type { MedicinalProduct } from './products';
import type { MedicationSchedule } from './schedule';

export const describeQuantity = (quantity: number | undefined) =>
  quantity ? String(quantity) : '';

const inWords = (...parts: readonly string[]) => parts.filter(Boolean).join(' ');

function describeDosages({ dosages }: MedicinalProduct): string {
  if (dosages.length === 0) return '';
  const texts = dosages.map(({ drug, measure }) =>
    measure ? `${drug.name} ${measure.amount} ${measure.unit}` : drug.name,
  );
  return `${texts.join(', ')}. `;
}

function describeRoutes({ routes }: MedicinalProduct): string {
  if (routes.length === 0) return '';
  const names = routes.map(({ name }, place) => (place === 0 ? name : name.toLowerCase()));
  const noun = routes.length === 1 ? 'administration' : 'administrations';
  return withCapital(`${toCommaSeperatedString(names)} ${noun}.`);
}

/** "Paracetamol 500 mg. Oral administration." */
export const describeDosagesAndRoutes = (product: MedicinalProduct) =>
  describeDosages(product) + describeRoutes(product);

/** "Daily, 2 taken at 8:00 am and 8:00 pm" */
export function summariseSchedule({
  startDate,
  scheduledAdministration: administration,
}: MedicationSchedule): string {
  const quantity = describeQuantity(administration.quantity);
  if (administration.kind === 'DAILY') {
    const times = administration.times.map((time) => formatTime(time));
    return inWords('Daily,', quantity, 'taken at', toCommaSeperatedString(times));
  }
  const { numberOfWeeks, time } = administration;
  const rhythm = numberOfWeeks === 1 ? 'Weekly' : `Every ${numberOfWeeks} weeks`;
  const day = formatDate(startDate, StandardDateFormat.LongDayName);
  return inWords(rhythm, 'on', quantity ? `${day}. ${quantity}` : day, 'at', formatTime(time));
}

/** Asks whether a dose was taken, or tells when it is due. The name stands in `<b>bold</b>`. */
export function medicationTakenPromptText(
  { date, schedule }: PendingAdministration,
  canRecord: boolean,
  name?: string,
): string {
  const { medicinalProduct, scheduledAdministration } = schedule;
  const text = inWords(
    canRecord ? 'Did you take' : 'You are due to take',
    describeQuantity(scheduledAdministration.quantity),
    `<b>'${name || medicinalProduct.name}'</b> at`,
    formatTime(date),
  );
  return canRecord ? `${text}?` : text;
}
