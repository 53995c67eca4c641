export * from './add-amend-screen';
export * from './details';
export * from './form-icon';
export * from './history-screen';
export * from './list-screen';
export * from './pending-administrations-screen';
export * from './search-screen';
export * from './workflow';
