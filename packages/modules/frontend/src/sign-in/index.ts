export * from './clinic-logo';
export * from './login-help';
export * from './login-screen';
export * from './notice-screens';
export * from './welcome-screen';
