import './first-stage';

export { App as default } from './app';
