export * from './eq5d5l';
