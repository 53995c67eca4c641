export * from './backgrounds';
export * from './brand-colors';
export * from './primitives';
export * from './programme-themes';
export * from './styled';
export * from './theme';
