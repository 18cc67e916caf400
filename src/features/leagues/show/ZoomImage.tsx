/*
 * Opens pictures in the photo viewer, either under a parent's control or from a thumbnail that
 * holds the open state itself.
 */
import { useState } from "react";
import { Pressable } from "react-native";

import { classes } from "@/core/styles";
import { asset } from "@/core/utils/images";
import { Picture } from "@/ui/media/Picture";
import { LazyPhotoViewer, ViewerLayer } from "@/ui/media/ViewerLayer";

interface ZoomImageModalProps {
  /** Stored paths or full addresses. */
  images: string[];
  visible: boolean;
  /**
   * Given to both the layer and the viewer. It has to set visible to false, as the modal keeps no
   * state of its own.
   */
  onClose: () => void;
}

export function ZoomImageModal({ images, visible, onClose }: ZoomImageModalProps) {
  return (
    <ViewerLayer isVisible={visible} onClose={onClose}>
      <LazyPhotoViewer
        photos={images.map((file_path) => ({ file_path }))}
        first={0}
        onClose={onClose}
      />
    </ViewerLayer>
  );
}

/** A thumbnail of the first picture, which opens the viewer of all. */
export function ZoomableImage({ urls, className }: { urls: string[]; className: string }) {
  const [isOpen, setOpen] = useState(false);
  // The thumbnail asks for a width of 480, while the viewer gets the paths unchanged.
  return (
    <>
      <Pressable role="button" aria-label="사진 크게 보기" onPress={() => setOpen(true)}>
        <Picture source={asset(urls[0], { w: 480 })} style={classes(className)} />
      </Pressable>
      <ZoomImageModal images={urls} visible={isOpen} onClose={() => setOpen(false)} />
    </>
  );
}
