export * from './answer';
export * from './answer-preparation';
export * from './put-after';
export * from './wait';
