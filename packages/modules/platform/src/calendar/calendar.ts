import { getCalendars, listEvents, type ExpoCalendar } from 'expo-calendar';

import type { Calendar, CalendarEvent } from './types';

const POLL_IN_MS = 200;
const POLLS = 10;

const countEvents = async (calendars: ExpoCalendar[], { start, end }: CalendarEvent) =>
  (await listEvents(calendars, start, end)).length;

export const calendar: Calendar = {
  async addEvent(event) {
    const calendars = await getCalendars();
    const own = calendars.filter(({ allowsModifications }) => allowsModifications);
    const target = own.find(({ isPrimary }) => isPrimary) ?? own[0];
    if (!target) throw new Error('This phone has no calendar to add an event to');

    const { start, end, ...details } = event;
    const before = await countEvents(own, event);
    const form = { ...details, startDate: start, endDate: end };
    // In a task of its own the form would answer as soon as it opens.
    await target.addEventWithForm({ ...form, startNewActivityTask: false });
    // Android doesn't tell what became of it, and some calendars store a moment later.
    for (let poll = 0; poll < POLLS; poll++) {
      if ((await countEvents(own, event)) > before) return true;
      await new Promise((resolve) => setTimeout(resolve, POLL_IN_MS));
    }
    return false;
  },
};
