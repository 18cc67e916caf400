/*
 * Provides the full-screen layer for the viewer, where the back action and a tap on the backdrop
 * both end in `onClose`.
 */
import type { ReactNode } from "react";

import { lazyComponent } from "../lazyScreen";
import { ModalLayer } from "../modals/ModalLayer";

/**
 * The import sits in a function, so this module doesn't pull in the gallery code statically.
 */
export const LazyPhotoViewer = lazyComponent(() => import("./PhotoViewer"));

interface ViewerLayerProps {
  isVisible: boolean;
  onClose: () => void;
  children: ReactNode;
}

/** The black screen on which the photo viewer stands. */
export function ViewerLayer({ isVisible, onClose, children }: ViewerLayerProps) {
  return (
    <ModalLayer
      isVisible={isVisible}
      duration={200}
      dim={1}
      label="사진 보기"
      onBack={onClose}
      onBackdropPress={onClose}
    >
      {children}
    </ModalLayer>
  );
}
