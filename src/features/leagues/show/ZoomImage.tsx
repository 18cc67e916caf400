import { useState } from "react";
import { ActivityIndicator, Pressable } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { asset } from "@/core/utils/images";
import { Base } from "@/ui/Base";
import { lazyComponent } from "@/ui/lazyScreen";
import { useSizedPhotos } from "@/ui/media/PhotoSwipe";
import { Picture } from "@/ui/media/Picture";
import { ModalLayer } from "@/ui/modals/ModalLayer";

const PhotoViewer = lazyComponent(() => import("@/ui/media/PhotoViewer"));

interface ZoomImageModalProps {
  /** Stored paths or full addresses. */
  images: string[];
  visible: boolean;
  onClose: () => void;
}

export function ZoomImageModal({ images, visible, onClose }: ZoomImageModalProps) {
  return (
    <ModalLayer
      isVisible={visible}
      duration={200}
      dim={1}
      label="사진 보기"
      onBack={onClose}
      onBackdropPress={onClose}
    >
      <Viewer images={images} onClose={onClose} />
    </ModalLayer>
  );
}

/** Apart from the modal, so that the full-size pictures are fetched only once it opens. */
function Viewer({ images, onClose }: Omit<ZoomImageModalProps, "visible">) {
  const { photos, isPending } = useSizedPhotos(images.map((file_path) => ({ file_path })));
  if (photos.length > 0) return <PhotoViewer photos={photos} first={0} onClose={onClose} />;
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
