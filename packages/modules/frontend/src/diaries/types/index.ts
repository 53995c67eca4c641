export * from './activity-energy';
export * from './activity-energy-entry';
export * from './bowel';
export type * from './define-diary';
export * from './diabetes';
export * from './fatigue-activity';
export * from './fatigue-hourly';
export * from './thoughts';
