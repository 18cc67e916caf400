/*
 * Shows a centre's pictures as swipeable slides that open in a full viewer when pressed. Photos
 * and InfoPictures are two settings of the same Slides: the first is as wide as the page and adds
 * a counter, the second is inset and has bullets. Slides owns the viewer's state, and reports the
 * current slide upwards through onSlide for the counter.
 */
import { useState } from "react";
import { Pressable, View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { asset } from "@/core/utils/images";
import { Base } from "@/ui/Base";
import { Carousel } from "@/ui/Carousel";
import { storedPhotos } from "@/ui/media/photoFile";
import { Picture } from "@/ui/media/Picture";
import { LazyPhotoViewer, ViewerLayer } from "@/ui/media/ViewerLayer";

import type { CenterFile } from "../types";

export function Photos({ files }: { files: CenterFile[] }) {
  const [active, setActive] = useState(0);
  // Math.min keeps the counter right when a refresh brings fewer photos: with active at 4 and 3
  // files left it reads 3 / 3 and not 5 / 3. The counter takes no touches, so a swipe that starts
  // on it still reaches the slides.
  return (
    <View>
      <Slides files={files} name="사진" width={720} height={400} onSlide={setActive} />
      <View
        style={[
          classes("absolute right-30 bottom-24 px-18 h-44 rounded-22 flex-center"),
          { backgroundColor: "rgba(0, 0, 0, 0.55)", pointerEvents: "none" },
        ]}
      >
        <Base size={22} color={palette.white}>
          {Math.min(active + 1, files.length)} / {files.length}
        </Base>
      </View>
    </View>
  );
}

export function InfoPictures({ files }: { files: CenterFile[] }) {
  return <Slides files={files} name="운영정보" width={660} height={360} isInset />;
}

interface SlidesProps {
  files: CenterFile[];
  /** What a screen reader calls each picture. */
  name: string;
  /** In design units. */
  width: number;
  height: number;
  /** With rounded corners and page bullets. */
  isInset?: boolean;
  /**
   * Passed to the carousel as onBeforeSnapToItem; without it nobody is told of the slide.
   */
  onSlide?: (index: number) => void;
}

/**
 * The same width goes to the carousel through vw and to the picture as a class, so that one
 * picture fills one slide. Change them together.
 */
function Slides({ files, name, width, height, isInset = false, onSlide }: SlidesProps) {
  // One press sets both values, so the viewer opens at the pressed picture and never at an earlier
  // choice.
  const [viewer, setViewer] = useState({ isOpen: false, first: 0 });
  // Copies the old value so that first stays as it was and closing changes only isOpen.
  const close = () => setViewer({ ...viewer, isOpen: false });

  return (
    <View>
      <Carousel
        data={files}
        width={vw(width)}
        pagination={isInset}
        paginationStyle={{ activeColor: palette.red }}
        containerStyle={isInset && classes("rounded-20 overflow-hidden")}
        onBeforeSnapToItem={onSlide}
        renderItem={({ item, index }) => (
          <Pressable
            role="button"
            aria-label={`${name} ${index + 1} 크게 보기`}
            onPress={() => setViewer({ isOpen: true, first: index })}
          >
            <Picture source={asset(item.file_path)} style={classes(`w-${width} h-${height}`)} />
          </Pressable>
        )}
      />
      <ViewerLayer isVisible={viewer.isOpen} onClose={close}>
        <LazyPhotoViewer photos={storedPhotos(files)} first={viewer.first} onClose={close} />
      </ViewerLayer>
    </View>
  );
}
