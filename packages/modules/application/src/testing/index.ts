export * from './answer-questionnaire';
export * from './phone-of-each-test';
export * from './test-phone';
