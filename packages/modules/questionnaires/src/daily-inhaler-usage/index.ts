export * from './daily-inhaler-usage';
