export * from './daily-physical-activity';
