/*
 * Shows a web page in a native web view and exchanges JSON text with it. Outgoing messages are
 * injected as a script, incoming ones pass an origin check and parsing before they reach the
 * caller.
 */
import { useImperativeHandle, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { WebView } from "react-native-webview";

import { readMessage, type WebPageProps } from "./types";

export function WebPage({ ref, uri, label, onMessage, onLoad, loading, style }: WebPageProps) {
  const view = useRef<WebView>(null);

  useImperativeHandle(ref, () => ({
    post(message) {
      // The inner call makes the JSON text, the outer one a quoted script literal of it, so the
      // page gets a string: { a: 1 } arrives as the text {"a":1}.
      const data = JSON.stringify(JSON.stringify(message));
      // Pages may listen on the document (Android's way) or on the window (that of iOS): it reaches both.
      view.current?.injectJavaScript(
        `document.dispatchEvent(new MessageEvent("message", { data: ${data}, bubbles: true })); true;`,
      );
    },
  }));

  return (
    <View style={style} aria-label={label}>
      <WebView
        ref={view}
        source={{ uri }}
        bounces={false}
        showsHorizontalScrollIndicator={false}
        startInLoadingState={Boolean(loading)}
        renderLoading={() => <View style={StyleSheet.absoluteFill}>{loading}</View>}
        onLoadEnd={onLoad}
        onMessage={({ nativeEvent }) => {
          // The view may have moved to another address since `uri` was loaded.
          const isFromPage = new URL(nativeEvent.url).origin === new URL(uri).origin;
          const message = isFromPage ? readMessage(nativeEvent.data) : undefined;
          if (message !== undefined) onMessage?.(message);
        }}
      />
    </View>
  );
}
