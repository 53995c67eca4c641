export type { WebPage, WebViewInputs } from './types';
export * from './web-view';
