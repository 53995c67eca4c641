export * from './cards';
export * from './later-button';
export * from './slice';
export * from './today-screen';
