export * from './joint-assessment';
