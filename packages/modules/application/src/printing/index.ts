export * from './create-pdf';
export * from './printing';
