export * from './addresses';
export * from './home-navigator';
export * from './link-events';
export * from './link-handler';
export * from './outside';
export * from './secured-website';
export * from './workflow';
