export * from './codecs';
export * from './open-kind';
export * from './record';
export * from './single-row';
