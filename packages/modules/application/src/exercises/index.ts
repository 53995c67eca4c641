export * from './basic-exercises';
export * from './daily-exercises';
export * from './daily-plans';
export * from './loads';
