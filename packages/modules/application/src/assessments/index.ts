export * from './analytics';
export * from './assessments';
