export * from './patient-client';
