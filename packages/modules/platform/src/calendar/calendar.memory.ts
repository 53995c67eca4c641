import type { Calendar, CalendarEvent } from './types';

interface CalendarInMemory extends Calendar {
  readonly events: CalendarEvent[];
  /** What the patient does with the form: an error stands for a calendar that fails. */
  decision: 'save' | 'cancel' | Error;
}

export const calendar: CalendarInMemory = {
  events: [],
  decision: 'save',
  async addEvent(event) {
    if (calendar.decision instanceof Error) throw calendar.decision;
    if (calendar.decision === 'save') calendar.events.push(event);
    return calendar.decision === 'save';
  },
};
