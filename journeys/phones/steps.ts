import type { Phone, Storage, System } from '@ql/phone';

import { ways, type Screen, type Step, type Way } from './ways';

export const reachable = Object.entries(ways).filter(
  (row): row is [Screen, Way] => 'press' in row[1],
);

/** From Today on. */
export function stepsTo(screen: Screen): readonly Step[] {
  const way = ways[screen];
  if (screen === 'Quenlow_Today' || !('press' in way) || !way.from) return [];
  return [...stepsTo(way.from), ...way.press];
}

interface Walker {
  readonly system: System;
  readonly storage: Storage;
  readonly phone: Phone;
}

async function pressReminder({ phone, storage }: Walker, title: string) {
  const find = () =>
    Array.from(storage.scheduled.values()).find(({ notification }) =>
      notification.title?.startsWith(title),
    );
  while (!find()) await phone.patient.rest();
  phone.pressNotification(find()?.notification.id ?? '');
}

async function takeOne(walker: Walker, step: Step) {
  const { system, phone } = walker;
  const { patient } = phone;
  if (typeof step === 'string' || step instanceof RegExp) return patient.press(step);
  if ('field' in step) return patient.fill(step.field, step.text);
  if ('slider' in step) return patient.activate(step.slider, 'adjustable');
  if ('list' in step) return patient.chooseEntry(step.list, step.entry);
  if ('reminder' in step) return pressReminder(walker, step.reminder);
  if ('time' in step) {
    await patient.press(step.time);
    await patient.chooseTime(Date.now());
    // Android has a dialog for the day, and one for the hour.
    await patient.rest();
    return patient.rest();
  }
  // iOS has no role for a tab, and says it with the name.
  if (system === 'ios' && step.role === 'tab') return patient.press(RegExp(`^${step.name}, tab`));
  return patient.press(step.name, step.role);
}

export async function take(walker: Walker, ...steps: readonly Step[]) {
  for (const step of steps) await takeOne(walker, step);
}
