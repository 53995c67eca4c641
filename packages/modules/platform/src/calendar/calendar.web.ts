import { saveToDownloads } from '../files/downloads.web';
import { calendarFileOf } from './calendar-file';
import type { Calendar } from './types';

export const calendar: Calendar = {
  /** Gives a file that calendars open. Whether they keep the event, no page learns. */
  async addEvent(event) {
    saveToDownloads(
      new Blob([calendarFileOf(event)], { type: 'text/calendar' }),
      'appointment.ics',
    );
    return false;
  },
};
