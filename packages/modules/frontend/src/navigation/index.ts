export * from './analytics';
export * from './routes';
export * from './routing';
export * from './unsaved';
