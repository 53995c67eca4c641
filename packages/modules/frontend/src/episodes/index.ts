export * from './history-screen';
export * from './home-screen';
export * from './related-medication-screen';
export * from './report-screen';
export * from './reported-screen';
