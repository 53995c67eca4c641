export * from './bindings';
export { dueAt } from './delivery-time';
export * from './events';
export * from './local-notification';
export * from './push-identity';
export * from './remove-schedule';
export * from './schedule-factory';
export * from './set-up';
export * from './workflow';
