import { eventActionsOf } from '../analytics';

const event = eventActionsOf('pelvic-duradu');

export const irrigationAnalytics = {
  created: event('TAICreated'),
  abandoned: event('TAICreationAbandoned'),
};
