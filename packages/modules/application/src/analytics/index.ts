export * from './accepted';
export * from './analytics';
export * from './event-names';
