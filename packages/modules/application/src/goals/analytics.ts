import { eventActionsOf } from '../analytics';

const event = eventActionsOf('goals');

export const goalsEvent = (name: string, parameters?: Readonly<Record<string, string>>) =>
  event(name, () => parameters)();
