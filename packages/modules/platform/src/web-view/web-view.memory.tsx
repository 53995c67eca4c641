import type { WebViewInputs } from './types';

export const WebView = (_inputs: WebViewInputs) => null;
