export * from './app-report';
