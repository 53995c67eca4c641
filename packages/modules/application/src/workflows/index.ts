export * from './answer';
export * from './answer-preparation';
export * from './keep-records';
export * from './put-after';
export * from './read-records';
export * from './time-limit';
export * from './wait';
