export * from './reachable';
export * from './workflow';
