export * from './diaries';
