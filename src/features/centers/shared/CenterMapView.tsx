import { useEffect, useRef, useState } from "react";
import type { StyleProp, ViewStyle } from "react-native";

import { config } from "@/core/config";
import type { WebPageHandle } from "@/platform/webpage/types";
import { WebPage } from "@/platform/webpage/WebPage";

interface CenterMapViewProps {
  /** In degrees. The map follows when they change. */
  latitude: string | number;
  longitude: string | number;
  onPress?: () => void;
  /** The page around the map must not scroll while it is dragged. */
  onDragChange?: (isDragged: boolean) => void;
  style?: StyleProp<ViewStyle>;
}

/** A centre's position, on the map page of the web host. */
export function CenterMapView({
  latitude,
  longitude,
  onPress,
  onDragChange,
  style,
}: CenterMapViewProps) {
  const page = useRef<WebPageHandle>(null);
  const [loads, setLoads] = useState(0);

  useEffect(() => {
    if (loads > 0) page.current?.post({ latitude, longitude });
  }, [loads, latitude, longitude]);

  function handleMessage(message: unknown) {
    const event = message instanceof Object && "event" in message ? message.event : undefined;
    if (event === "click") onPress?.();
    if (event === "dragstart" || event === "dragend") onDragChange?.(event === "dragstart");
  }

  return (
    <WebPage
      ref={page}
      uri={`${config.app.host.replace(/\/$/, "")}/webview/daummap`}
      label="지도"
      onLoad={() => setLoads((count) => count + 1)}
      onMessage={handleMessage}
      // Android can crash when a fully opaque web view slides with its screen.
      style={[{ opacity: 0.99, minHeight: 1 }, style]}
    />
  );
}
