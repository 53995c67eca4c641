export * from './analytics';
export * from './article-page';
export * from './bindings';
export * from './content-service';
export * from './workflow';
