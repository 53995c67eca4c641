export { Drawing, type Drawn } from './drawing';
export * from './icons';
export * from './logos';
