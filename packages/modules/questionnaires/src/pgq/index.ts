export * from './pgq';
