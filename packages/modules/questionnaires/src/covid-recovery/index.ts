export * from './covid-recovery';
