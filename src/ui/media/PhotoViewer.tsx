/*
 * Shows a list of photos one at a time over the whole screen, under a header for closing, counting
 * and sharing. The gallery reports index and zoom into state: the index feeds the counter and
 * picks the photo to share, while the zoom flag holds back the gestures that close the viewer. The
 * header's height is also handed to each picture, which needs it to keep tall photos clear of the
 * bar. Sharing prefers the full-size address and falls back on the stored one.
 */
import { StatusBar } from "expo-status-bar";
import { useState } from "react";
import { ActivityIndicator, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Gallery } from "react-native-zoom-toolkit";

import { useMutation } from "@/core/mutation";
import { palette } from "@/core/palette";
import { classes, vh } from "@/core/styles";
import { asset } from "@/core/utils/images";
import { files } from "@/platform/files";
import { share } from "@/platform/share";

import { Base } from "../Base";
import { DefaultIcon } from "../icons/DefaultIcon";
import { Touch } from "../Touch";
import { fullSizeAddress, type PhotoFile, shareName } from "./photoFile";
import { Picture } from "./Picture";
import { learnPhotoSize, usePhotoSizes } from "./usePhotoSizes";

interface PhotoViewerProps {
  photos: PhotoFile[];
  first: number;
  onClose: () => void;
}

/** Hands the full-size picture to the phone's share sheet. */
async function sharePhoto(file: PhotoFile): Promise<void> {
  const name = shareName(file);
  const url = asset(file.file_path);
  // The download starts here, but its failure is dealt with in the next line, where the stored
  // picture is fetched under the same name instead. An error from that second download rejects the
  // whole function and so becomes the failure of `sharing`.
  const fullSize = files.download(fullSizeAddress(url), name);
  await share.file(await fullSize.catch(() => files.download(url, name)), name);
}

/** Full screen: pinch or tap twice to zoom, swipe to the next picture, pull down to close. */
export default function PhotoViewer({ photos, first, onClose }: PhotoViewerProps) {
  const { top } = useSafeAreaInsets();
  const [active, setActive] = useState(first);
  // Gates both ways of closing by a downward movement, since dragging a zoomed picture would
  // otherwise close the viewer. A pan closes only if it ends more than 90 down and further down
  // than sideways: x 40, y 100 closes, x 120, y 100 doesn't.
  const [isZoomed, setIsZoomed] = useState(false);
  // Includes the safe area, which the bar takes up again as `paddingTop`, so `vh(100)` is left for
  // the buttons.
  const headerHeight = vh(100) + top;

  // While this is pending a spinner takes the place of the share button, so a second tap can't
  // start another download.
  const sharing = useMutation({
    mutationFn: sharePhoto,
    errorMessage: "사진을 공유하지 못했습니다.",
  });

  function onShare() {
    // `active` may point at nothing, as when `photos` is empty; a tap then does nothing.
    const photo = photos[active];
    if (photo) sharing.mutate(photo);
  }

  return (
    <View style={classes("flex bg-black")}>
      <StatusBar style="light" />
      <Gallery
        data={photos}
        initialIndex={first}
        onIndexChange={setActive}
        tapOnEdgeToItem={false}
        gap={16}
        renderItem={(photo) => <ViewerPicture photo={photo} headerHeight={headerHeight} />}
        onZoomBegin={() => setIsZoomed(true)}
        onZoomEnd={() => setIsZoomed(false)}
        onSwipe={(direction) => direction === "down" && !isZoomed && onClose()}
        onPanEnd={({ translationX: x, translationY: y }) =>
          y > Math.max(90, Math.abs(x)) && !isZoomed && onClose()
        }
      />

      <View
        style={[
          classes("position-absolute top-0 left-0 right-0 flex-row align-center px-30"),
          { height: headerHeight, paddingTop: top, backgroundColor: "rgba(0, 0, 0, 0.35)" },
        ]}
      >
        <Touch aria-label="닫기" hitSlop={12} onPress={onClose}>
          <DefaultIcon type="back" fill={palette.white} />
        </Touch>
        <Base
          size={30}
          color={palette.white}
          aria-live="polite"
          style={classes("flex text-center")}
        >
          {active + 1} / {photos.length}
        </Base>
        {sharing.isPending ? (
          <View style={classes("w-48 h-48 flex-center")}>
            <ActivityIndicator color={palette.white} />
          </View>
        ) : (
          <Touch aria-label="사진 공유" hitSlop={12} onPress={onShare}>
            <DefaultIcon type="share" fill={palette.white} />
          </Touch>
        )}
      </View>
    </View>
  );
}

/** The stored picture at once, and over it the full-size one as soon as it has arrived. */
function ViewerPicture({ photo, headerHeight }: { photo: PhotoFile; headerHeight: number }) {
  const window = useWindowDimensions();
  // Concerns the stored picture only: its load or failure ends the spinner, whether or not the
  // full-size one has come.
  const [isWaiting, setIsWaiting] = useState(true);
  const url = asset(photo.file_path);
  // Equals `url` when the address has no thumbnail mark to take out; the second picture is then
  // not rendered.
  const fullSize = fullSizeAddress(url);
  const [measured] = usePhotoSizes([photo]);
  // Until a size is known the picture counts as square, which also gives the divisions below a
  // divisor other than zero.
  const shape = measured?.size ?? { width: 1, height: 1 };

  // A tall picture stands below the header, not under it.
  const fitting = (shape.height * window.width) / shape.width;
  // A centred picture leaves half of the remaining height above it, so it reaches under the header
  // once less than two header heights remain. With a window of 400 by 800 and a header of 100, a
  // photo of 1000 by 2000 would be 800 high, more than 600, and counts as tall.
  const isTall = fitting > window.height - 2 * headerHeight;
  // In that example the height is cut to 700 and the width follows as 350; the shift by half a
  // header then moves the centred box from 50–750 to 100–800.
  const height = isTall ? Math.min(fitting, window.height - headerHeight) : fitting;
  const size = { width: (shape.width * height) / shape.height, height };

  return (
    <View style={[size, classes("flex-center"), isTall && { top: headerHeight / 2 }]}>
      {isWaiting && <ActivityIndicator size="large" color={palette.white} />}
      <Picture
        isUrgent
        source={url}
        fit="contain"
        color="transparent"
        style={[size, classes("position-absolute")]}
        onLoad={(loaded) => {
          setIsWaiting(false);
          // Measuring may have failed or still be under way; the loaded picture then supplies its
          // size through the query cache, and `usePhotoSizes` gives this component the true shape.
          if (!measured?.size) learnPhotoSize(photo, loaded);
        }}
        onError={() => setIsWaiting(false)}
      />
      {fullSize !== url && (
        <Picture
          isUrgent
          source={fullSize}
          fallback={url}
          fit="contain"
          color="transparent"
          style={[size, classes("position-absolute")]}
        />
      )}
    </View>
  );
}
