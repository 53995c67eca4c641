export * from './mrc-dyspnoea';
