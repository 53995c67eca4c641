export * from './collection-screen';
export * from './library-screen';
export * from './package-screen';
