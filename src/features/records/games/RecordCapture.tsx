import { useRef } from "react";
import { View } from "react-native";

import { classes } from "@/core/styles";

import type { ScoreRecord } from "../types";
import { useUploadCapture } from "./queries";
import { RecordSheet } from "./RecordSheet";

interface RecordCaptureProps {
  game: ScoreRecord;
  /** Gets the picture's path on the image host. */
  onUploaded: (path: string) => void;
  onSettled: () => void;
}

/** Draws a record at its full height off screen and uploads its picture. Unmounted, it reports nothing. */
export function RecordCapture({ game, onUploaded, onSettled }: RecordCaptureProps) {
  const viewShot = useRef<View>(null);
  const upload = useUploadCapture();
  return (
    <View
      ref={viewShot}
      aria-hidden
      collapsable={false}
      onLayout={() => upload.mutate(viewShot, { onSuccess: onUploaded, onSettled })}
      style={classes("position-absolute top-0 left-720 w-680")}
    >
      <RecordSheet game={game} isWhole />
    </View>
  );
}
