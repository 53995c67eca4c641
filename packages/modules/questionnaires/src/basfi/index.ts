export * from './basfi';
