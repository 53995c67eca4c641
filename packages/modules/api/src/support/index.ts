export * from './app-report-client';
