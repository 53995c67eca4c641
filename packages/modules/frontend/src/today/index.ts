export * from './cards';
export * from './discharged-notice';
export * from './header';
export * from './later-button';
export * from './messages-button';
export * from './slice';
export * from './today-screen';
export * from './workflow';
