export * from './monitor';
export * from './reachable';
