export * from './troubleshooter-screen';
