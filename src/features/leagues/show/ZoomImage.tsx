import { useState } from "react";
import { ActivityIndicator, Pressable } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { asset } from "@/core/utils/images";
import { Base } from "@/ui/Base";
import { useSizedPhotos } from "@/ui/media/PhotoSwipe";
import { Picture } from "@/ui/media/Picture";
import { LazyPhotoViewer, ViewerLayer } from "@/ui/media/ViewerLayer";

interface ZoomImageModalProps {
  /** Stored paths or full addresses. */
  images: string[];
  visible: boolean;
  onClose: () => void;
}

export function ZoomImageModal({ images, visible, onClose }: ZoomImageModalProps) {
  return (
    <ViewerLayer isVisible={visible} onClose={onClose}>
      <Viewer images={images} onClose={onClose} />
    </ViewerLayer>
  );
}

/** Apart from the modal, so that the full-size pictures are fetched only once it opens. */
function Viewer({ images, onClose }: Omit<ZoomImageModalProps, "visible">) {
  const { photos, isPending } = useSizedPhotos(images.map((file_path) => ({ file_path })));
  if (photos.length > 0) return <LazyPhotoViewer photos={photos} first={0} onClose={onClose} />;
  return (
    <Pressable role="button" style={classes("flex flex-center")} onPress={onClose}>
      {isPending ? (
        <ActivityIndicator size="large" color={palette.white} />
      ) : (
        <Base size={28} color={palette.white}>
          사진을 불러오지 못했습니다.
        </Base>
      )}
    </Pressable>
  );
}

/** A thumbnail of the first picture, which opens the viewer of all. */
export function ZoomableImage({ urls, className }: { urls: string[]; className: string }) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Pressable role="button" aria-label="사진 크게 보기" onPress={() => setOpen(true)}>
        <Picture source={asset(urls[0], { w: 480 })} style={classes(className)} />
      </Pressable>
      <ZoomImageModal images={urls} visible={isOpen} onClose={() => setOpen(false)} />
    </>
  );
}
