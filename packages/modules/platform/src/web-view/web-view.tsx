import { useImperativeHandle, useRef } from 'react';
import { WebView as NativeWebView } from 'react-native-webview';

import type { WebViewInputs } from './types';

const withoutQuery = (address: string) => address.replace(/[?#].*/s, '');

/** Fills the box around it. Pages keep nothing on the phone, and may play films by themselves. */
export function WebView({ ref, address, onMessage, onFailed }: WebViewInputs) {
  const view = useRef<NativeWebView>(null);
  useImperativeHandle(ref, () => ({ send: (text) => view.current?.postMessage(text) }), []);
  const { href, origin } = new URL(address);
  const isPage = (url: string) => withoutQuery(url) === withoutQuery(href);
  return (
    <NativeWebView
      ref={view}
      source={{ uri: href }}
      // The library would hand others to the phone's browser.
      originWhitelist={['*']}
      // iOS asks for the frames within the page, too. Android asks only for the page, and doesn't say so.
      onShouldStartLoadWithRequest={({ url, isTopFrame }) => isTopFrame === false || isPage(url)}
      onLoadStart={({ nativeEvent: { url } }) => {
        // Android waits a quarter of a second for the answer above, then lets the other page come.
        if (!isPage(url)) onFailed(`Another page came: ${url}`);
      }}
      setSupportMultipleWindows={false}
      onMessage={({ nativeEvent: { url, data } }) => {
        // Android tells no more than the origin.
        if (isPage(url) || url === origin) onMessage(data);
      }}
      onError={({ nativeEvent }) => onFailed(nativeEvent.description)}
      onHttpError={({ nativeEvent }) => onFailed(`Status ${nativeEvent.statusCode}`)}
      onRenderProcessGone={() => onFailed('The system ended the page')}
      onContentProcessDidTerminate={() => onFailed('The system ended the page')}
      allowsInlineMediaPlayback
      allowsFullscreenVideo
      mediaPlaybackRequiresUserAction={false}
      bounces={false}
      incognito
      style={{ backgroundColor: 'transparent' }}
      containerStyle={{ position: 'absolute', width: '100%', height: '100%' }}
    />
  );
}
