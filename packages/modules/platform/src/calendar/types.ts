export interface CalendarEvent {
  readonly title: string;
  readonly start: Date;
  readonly end: Date;
  readonly location?: string | undefined;
  readonly notes?: string | undefined;
}

export interface Calendar {
  /** Opens the system's form for a new event; answers whether the event was saved. */
  readonly addEvent: (event: CalendarEvent) => Promise<boolean>;
}
