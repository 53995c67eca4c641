export * from './accepted';
export * from './event-actions';
export * from './event-names';
export * from './workflow';
