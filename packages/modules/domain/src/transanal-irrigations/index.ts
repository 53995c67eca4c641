export * from './registry';
export * from './transanal-irrigation';
