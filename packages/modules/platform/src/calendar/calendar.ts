import { getCalendars, listEvents, type ExpoCalendar } from 'expo-calendar';

import type { Calendar, CalendarEvent } from './types';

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
    await target.addEventWithForm({ ...details, startDate: start, endDate: end });
    // Android doesn't tell what became of its form.
    return (await countEvents(own, event)) > before;
  },
};
