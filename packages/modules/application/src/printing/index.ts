export * from './create-pdf';
export * from './workflow';
