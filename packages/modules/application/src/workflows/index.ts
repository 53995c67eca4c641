export * from './answer';
export * from './answer-preparation';
export * from './wait';
