export * from './copd-assessment-test';
