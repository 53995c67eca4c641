export * from './help';
export * from './list-screen';
export * from './observe-screen';
export * from './start-screen';
export * from './workflow';
