export * from './carer';
export * from './clinic';
export * from './patient';
export * from './person';
export * from './required-notice';
export * from './user';
