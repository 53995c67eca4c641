export * from './bookmark-button';
export * from './bookmarks-screen';
export * from './launcher-screen';
export * from './navigation';
export * from './obstacle';
export * from './placeholder';
export * from './resolved-content';
export * from './summary-item';
