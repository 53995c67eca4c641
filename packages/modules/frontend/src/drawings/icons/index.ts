export * from './composed';
export * from './content';
export * from './everyday';
export * from './health';
export * from './medication';
