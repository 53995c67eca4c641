export * from './answer-questionnaire';
export * from './damaged-reminders';
export * from './full-disk';
export * from './phone-of-each-test';
export * from './test-phone';
