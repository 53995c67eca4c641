export * from './basic-exercises';
export * from './daily-plans';
export * from './loads';
export * from './workflow';
