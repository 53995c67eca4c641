export * from './bothersome-qol';
