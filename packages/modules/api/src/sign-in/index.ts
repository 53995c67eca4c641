export * from './authentication-client';
