export * from './symptom-tracker';
