export * from './activity-energy';
export * from './bowel';
export * from './fatigue-hourly';
export * from './generic';
export * from './pdf';
export * from './tracking-diary';
