export * from './root-navigator';
export * from './screen-table';
