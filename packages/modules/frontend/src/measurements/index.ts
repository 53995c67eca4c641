export * from './history-screen';
export * from './list-screen';
export * from './psa';
export * from './record-screen';
export * from './weight';
export * from './workflow';
export * from './registry';
