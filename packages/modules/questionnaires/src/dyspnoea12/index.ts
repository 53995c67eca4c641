export * from './dyspnoea12';
