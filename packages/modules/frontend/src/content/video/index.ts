export * from './bunnynet-player';
export * from './consent-screen';
export * from './youtube-player';
