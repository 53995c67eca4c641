export * from './my-charts-screen';
export * from './signposting';
export * from './summary-chart';
export * from './workflow';
