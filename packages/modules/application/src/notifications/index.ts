export * from './bindings';
export * from './events';
export * from './local-notification';
export * from './push-identity';
export * from './remove-schedule';
export * from './schedule-factory';
export * from './set-up';
export * from './workflow';
