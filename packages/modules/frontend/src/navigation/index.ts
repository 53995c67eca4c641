export * from './routes';
export * from './vesk';
