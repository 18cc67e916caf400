/*
 * Draws the two pieces that frame the message input while a picture is being added: a dark band
 * with a spinner or the uploaded picture, and a panel that offers the photo library or the camera.
 * Neither keeps state. They report presses through `onDelete` and `onPick`, and the caller holds
 * the picture and decides when each piece is mounted.
 */
import { ActivityIndicator, View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { asset } from "@/core/utils/images";
import { Base } from "@/ui/Base";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";
import { Picture } from "@/ui/media/Picture";
import { ScaleButton } from "@/ui/ScaleButton";

interface AttachedPictureProps {
  /** The path on the image host; none while the upload runs. */
  image?: string;
  onDelete: () => void;
}

/** The band above the composer. */
export function AttachedPicture({ image, onDelete }: AttachedPictureProps) {
  // The test is for undefined alone, so the delete button exists only once there is a path to
  // show; during the upload the band offers nothing to press.
  return (
    <View style={[classes("h-200 flex-center"), { backgroundColor: "rgba(0, 0, 0, 0.7)" }]}>
      {image === undefined ? (
        <ActivityIndicator color={palette.white} aria-label="사진을 올리는 중" />
      ) : (
        <>
          <Picture
            source={asset(image, { w: 480 })}
            label="첨부한 사진"
            style={classes("w-160 h-160 rounded-8")}
          />
          <ScaleButton
            aria-label="첨부한 사진 삭제"
            hitSlop={16}
            onPress={onDelete}
            style={classes("position-absolute top-20 right-30")}
          >
            <DefaultIcon type="times" size={vw(36)} fill={palette.white} />
          </ScaleButton>
        </>
      )}
    </View>
  );
}

/**
 * The composer hands this value to its permission check and then uses it to choose between picking
 * and taking a photo, so a new source needs a branch there as well as a button here.
 */
export type PictureSource = "photo" | "camera";

/** The panel below the composer. */
export function AttachPanel({ onPick }: { onPick: (source: PictureSource) => void }) {
  return (
    <View style={classes("h-586 bg-gray400 flex-row flex-center gap-80")}>
      <AttachButton
        label="이미지"
        icon="manager"
        color={palette.pink}
        onPress={() => onPick("photo")}
      />
      <AttachButton
        label="카메라"
        icon="camera"
        color={palette.green100}
        onPress={() => onPick("camera")}
      />
    </View>
  );
}

interface AttachButtonProps {
  label: string;
  icon: "manager" | "camera";
  color: string;
  onPress: () => void;
}

function AttachButton({ label, icon, color, onPress }: AttachButtonProps) {
  return (
    <ScaleButton onPress={onPress} style={classes("align-center gap-16")}>
      <View style={[classes("w-100 h-100 rounded-50 flex-center"), { backgroundColor: color }]}>
        <DefaultIcon type={icon} />
      </View>
      <Base>{label}</Base>
    </ScaleButton>
  );
}
