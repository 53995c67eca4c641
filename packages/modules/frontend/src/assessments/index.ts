export * from './completed-screen';
export * from './launcher-screen';
export * from './result-icon';
export * from './workflow';
