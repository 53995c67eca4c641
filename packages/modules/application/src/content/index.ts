export * from './analytics';
export * from './article-page';
export * from './bindings';
export * from './content';
export * from './content-service';
