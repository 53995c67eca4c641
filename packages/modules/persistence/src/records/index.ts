export * from './codecs';
export * from './record';
export * from './single-row';
