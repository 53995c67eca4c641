export * from './names';
export * from './report-error';
