export * from './assessments';
