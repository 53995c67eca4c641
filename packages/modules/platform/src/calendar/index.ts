export * from './calendar';
export type { Calendar, CalendarEvent } from './types';
