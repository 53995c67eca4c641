export * from './irrigation';
export * from './list-screen';
export * from './record-screen';
export * from './registry';
export * from './view-screen';
