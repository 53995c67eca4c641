export * from './bladder';
export * from './bowel';
export * from './history-screen';
export * from './list-screen';
export * from './record-screen';
export * from './registry';
export * from './view-screen';
