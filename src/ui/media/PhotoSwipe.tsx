import { useQuery } from "@tanstack/react-query";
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
import { asset, getSize } from "@/core/utils/images";

import type { PhotoFile } from "./photoFile";
import { Picture } from "./Picture";
import { LazyPhotoViewer, ViewerLayer } from "./ViewerLayer";

/** A picture whose size is known, so that it has its shape from the first moment. */
export interface SizedPhoto {
  file: PhotoFile;
  url: string;
  width: number;
  height: number;
}

interface PhotoSwipeProps {
  items: PhotoFile[];
  /** In points; the window's width by default. */
  width?: number;
  rounded?: boolean;
  /** Holds a square place while the pictures load. */
  preload?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The pictures with their sizes; one whose size can't be read is left out. */
export function useSizedPhotos(items: PhotoFile[]) {
  const isKnown = items.every(({ width, height }) => width && height);
  const paths = items.map(({ file_path }) => file_path);
  const { data: sizes, isPending } = useQuery({
    queryKey: ["photoSizes", paths],
    queryFn: () => Promise.all(paths.map((file_path) => getSize({ file_path }))),
    staleTime: ({ state }) => (state.data?.some((size) => size instanceof Error) ? 0 : Infinity),
    networkMode: "always",
    enabled: !isKnown,
  });

  const photos = items.flatMap((file, index): SizedPhoto[] => {
    const size = isKnown ? file : sizes?.[index];
    if (!size || size instanceof Error || !size.width || !size.height) return [];
    return [{ file, url: asset(file.file_path), width: size.width, height: size.height }];
  });
  return { photos, isPending };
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
  const { photos, isPending } = useSizedPhotos(items);
  const [viewer, setViewer] = useState({ isOpen: false, first: 0 });
  const close = () => setViewer({ ...viewer, isOpen: false });

  if (photos.length === 0) {
    if (!preload || !isPending || items.length === 0) return null;
    return (
      <View style={[classes("flex-center"), { minWidth: width, height: width }, style]}>
        <ActivityIndicator size="large" color={palette.black} />
      </View>
    );
  }

  return (
    <View style={[classes("gap-20"), style]}>
      {photos.map((photo, index) => (
        <Pressable
          key={index}
          role="button"
          aria-label={`사진 ${index + 1} 크게 보기`}
          onPress={() => setViewer({ isOpen: true, first: index })}
        >
          <Picture
            source={photo.url}
            style={[
              { width, height: (photo.height * width) / photo.width },
              rounded && classes("rounded-30"),
            ]}
          />
        </Pressable>
      ))}

      <ViewerLayer isVisible={viewer.isOpen} onClose={close}>
        <LazyPhotoViewer photos={photos} first={viewer.first} onClose={close} />
      </ViewerLayer>
    </View>
  );
}
