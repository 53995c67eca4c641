export * from './asthma-control-test';
