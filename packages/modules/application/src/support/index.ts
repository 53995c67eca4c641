export * from './device-security';
export * from './failures';
export * from './mail';
export * from './readable-text';
export * from './reporting-scope';
export * from './support-text';
