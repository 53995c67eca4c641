import { CalendarDialogResultActions, getDefaultCalendarSync } from 'expo-calendar';

import type { Calendar } from './types';

export const calendar: Calendar = {
  async addEvent({ start, end, ...event }) {
    const form = { ...event, startDate: start, endDate: end };
    const { action } = await getDefaultCalendarSync().addEventWithForm(form);
    return action === CalendarDialogResultActions.saved;
  },
};
