export * from './names';
export * from './readable';
export * from './report-error';
