export * from './involuntary-event';
export * from './registry';
