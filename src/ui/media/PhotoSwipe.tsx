import { useState } from "react";
import {
  ActivityIndicator,
  Pressable,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { asset } from "@/core/utils/images";

import type { PhotoFile } from "./photoFile";
import { Picture } from "./Picture";
import { learnPhotoSize, usePhotoSizes } from "./usePhotoSizes";
import { LazyPhotoViewer, ViewerLayer } from "./ViewerLayer";

interface PhotoSwipeProps {
  items: PhotoFile[];
  /** In points; the window's width by default. */
  width?: number;
  rounded?: boolean;
  /** Holds a square place for the next picture while it loads. */
  preload?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The pictures of a post, comment or message, one under the other; a tap opens the viewer. */
export function PhotoSwipe({
  items,
  width: givenWidth,
  rounded = false,
  preload = false,
  style,
}: PhotoSwipeProps) {
  const window = useWindowDimensions();
  const width = givenWidth ?? window.width;
  const sizes = usePhotoSizes(items);
  // One after the other, so that none pushes down those that are on screen.
  const waiting = sizes.findIndex(({ isPending }) => isPending);
  const shown = waiting < 0 ? items : items.slice(0, waiting);
  const hasSpinner = preload && waiting >= 0;
  const [viewer, setViewer] = useState({ isOpen: false, first: 0 });
  const close = () => setViewer({ ...viewer, isOpen: false });

  if (shown.length === 0 && !hasSpinner) return null;
  return (
    <View style={[classes("gap-20"), style]}>
      {shown.map((file, index) => {
        const size = sizes[index]?.size;
        const height = size ? (size.height * width) / size.width : width;
        return (
          <Pressable
            key={index}
            role="button"
            aria-label={`사진 ${index + 1} 크게 보기`}
            onPress={() => setViewer({ isOpen: true, first: index })}
          >
            <Picture
              source={asset(file.file_path)}
              style={[{ width, height }, rounded && classes("rounded-30")]}
              onLoad={(loaded) => !size && learnPhotoSize(file, loaded)}
            />
          </Pressable>
        );
      })}
      {hasSpinner && (
        <View style={[classes("flex-center"), { minWidth: width, height: width }]}>
          <ActivityIndicator size="large" color={palette.black} />
        </View>
      )}

      <ViewerLayer isVisible={viewer.isOpen} onClose={close}>
        <LazyPhotoViewer photos={items} first={viewer.first} onClose={close} />
      </ViewerLayer>
    </View>
  );
}
