export * from './completed-screen';
export * from './launcher-screen';
export * from './workflow';
