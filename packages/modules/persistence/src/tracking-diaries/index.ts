export * from './entries-between';
export * from './records';
export * from './salvage';
export * from './store-entry';
