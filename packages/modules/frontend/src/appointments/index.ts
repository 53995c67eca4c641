export * from './appointment-item';
export * from './workflow';
