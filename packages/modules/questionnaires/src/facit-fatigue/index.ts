export * from './facit-fatigue';
