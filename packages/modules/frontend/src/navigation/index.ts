export * from './analytics';
export * from './in-view';
export * from './return';
export * from './routes';
export * from './routing';
export * from './unsaved';
