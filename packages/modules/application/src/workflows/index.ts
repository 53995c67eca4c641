export * from './answer';
export * from './wait';
