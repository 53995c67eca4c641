import { useImperativeHandle, useRef } from 'react';
import { WebView as NativeWebView } from 'react-native-webview';

import type { WebViewInputs } from './types';

const withoutQuery = (address: string) => address.replace(/[?#].*/s, '');

/** Fills the box around it. Pages keep nothing on the phone, and may play films by themselves. */
export function WebView({ ref, address, onMessage, onFailed }: WebViewInputs) {
  const view = useRef<NativeWebView>(null);
  useImperativeHandle(ref, () => ({ send: (text) => view.current?.postMessage(text) }), []);
  const isPage = (url: string) => withoutQuery(url) === withoutQuery(address);
  return (
    <NativeWebView
      ref={view}
      source={{ uri: address }}
      // The library would hand others to the phone's browser.
      originWhitelist={['*']}
      // iOS asks for the frames within the page, too.
      onShouldStartLoadWithRequest={({ url, isTopFrame }) => !isTopFrame || isPage(url)}
      setSupportMultipleWindows={false}
      onMessage={({ nativeEvent: { url, data } }) => {
        if (isPage(url)) onMessage(data);
      }}
      onError={({ nativeEvent }) => onFailed(nativeEvent.description)}
      onHttpError={({ nativeEvent }) => onFailed(`Status ${nativeEvent.statusCode}`)}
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
