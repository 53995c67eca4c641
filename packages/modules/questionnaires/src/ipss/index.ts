export * from './ipss';
