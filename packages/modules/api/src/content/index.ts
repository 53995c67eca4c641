export * from './content-patient-client';
export * from './library-client';
