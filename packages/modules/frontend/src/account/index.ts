export * from './about-app-screen';
export * from './feedback-screen';
export * from './legal';
export * from './my-account-screen';
export * from './technical-support-screen';
export * from './text-size-screen';
