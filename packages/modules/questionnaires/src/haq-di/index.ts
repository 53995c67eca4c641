export * from './haq-di';
