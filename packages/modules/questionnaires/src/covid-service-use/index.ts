export * from './covid-service-use';
