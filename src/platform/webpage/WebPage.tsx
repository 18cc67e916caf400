/*
 * Shows a page in an iframe and exchanges JSON text with it through window messages. The loading
 * view lies over the frame until its first load event and does not return afterwards.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";

import { readMessage, type WebPageProps } from "./types";

export function WebPage({ ref, uri, label, onMessage, onLoad, loading, style }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [isLoading, setLoading] = useState(true);
  // A relative `uri` is resolved against the current page, as the iframe does with it.
  const { origin } = new URL(uri, location.href);

  useImperativeHandle(ref, () => ({
    // The browser drops the message if the frame shows another origin by then.
    post: (message) => frame.current?.contentWindow?.postMessage(JSON.stringify(message), origin),
  }));

  // As an effect event it sees the latest `onMessage` and `origin`, though the listener is added
  // only once.
  const receiveMessage = useEffectEvent((event: MessageEvent) => {
    const isFromPage = event.source === frame.current?.contentWindow && event.origin === origin;
    const message = isFromPage ? readMessage(event.data) : undefined;
    if (message !== undefined) onMessage?.(message);
  });
  useEffect(() => {
    addEventListener("message", receiveMessage);
    return () => removeEventListener("message", receiveMessage);
  }, []);

  return (
    <View style={style}>
      <iframe
        ref={frame}
        src={uri}
        title={label}
        onLoad={() => {
          setLoading(false);
          onLoad?.();
        }}
        style={{ flex: 1, border: 0, width: "100%" }}
      />
      {isLoading && loading ? <View style={StyleSheet.absoluteFill}>{loading}</View> : null}
    </View>
  );
}
