export * from './iciq-oab';
