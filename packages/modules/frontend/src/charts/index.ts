export * from './my-charts-screen';
export * from './records-or-chart';
export * from './signposting';
export * from './summary-chart';
export * from './workflow';
