export * from './addresses';
export * from './home-navigator';
export * from './link-events';
export * from './link-handler';
export * from './open-links';
export * from './outside';
export * from './secured-website';
