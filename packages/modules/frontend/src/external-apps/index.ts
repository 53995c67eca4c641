export * from './my-apps-screen';
export * from './workflow';
