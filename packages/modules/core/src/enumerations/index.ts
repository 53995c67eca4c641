export * from './enumeration';
