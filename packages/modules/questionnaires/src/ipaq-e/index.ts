export * from './ipaq-e';
