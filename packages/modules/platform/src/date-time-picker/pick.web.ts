import { element, showModal } from '../dialogs/modal.web';
import type { Pick } from './types';

const fields = {
  date: { type: 'date', title: 'Pick a date', part: [0, 10] },
  time: { type: 'time', title: 'Pick a time', part: [11, 16] },
  datetime: { type: 'datetime-local', title: 'Pick a date and time', part: [0, 16] },
} as const;

const cancel = { title: 'Cancel', style: 'cancel' } as const;
const confirm = { title: 'Confirm' } as const;

/** The wall clock's time, as in 2024-03-05T09:30. */
function localText(date: Date): string {
  const shifted = new Date(date.getTime() - date.getTimezoneOffset() * 60_000);
  return shifted.toISOString().slice(0, 16);
}

export const pick: Pick = async ({ mode, date, minimumDate, maximumDate }, signal) => {
  const { type, title, part } = fields[mode];
  const textOf = (moment: Date) => localText(moment).slice(...part);
  const first = date ?? new Date();

  // With large text, day and time still have to fit into a phone's width.
  const fontSize = 'min(1em, 5.5vw)';
  const field = element('input', { minHeight: '45px', padding: '0 10px', fontSize });
  field.type = type;
  field.setAttribute('aria-label', title);
  field.required = true;
  field.value = textOf(first);
  if (minimumDate) field.min = textOf(minimumDate);
  if (maximumDate) field.max = textOf(maximumDate);

  if ((await showModal(title, field, [cancel, confirm], signal)) !== confirm) return undefined;
  const day = mode === 'time' ? `${localText(first).slice(0, 10)}T` : '';
  const time = mode === 'date' ? 'T00:00' : '';
  return new Date(day + field.value + time);
};
