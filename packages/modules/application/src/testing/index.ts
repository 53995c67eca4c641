export * from './answer-questionnaire';
export * from './test-phone';
