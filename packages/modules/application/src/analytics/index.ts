export * from './accepted';
export * from './analytics';
export * from './event-actions';
export * from './event-names';
