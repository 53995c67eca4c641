export * from './assessment';
export * from './define-assessment';
export * from './registry';
export * from './related-article';
export * from './schedule';
export * from './score';
