/*
 * Shows the member's picture and takes it through a change: pick, upload, save, then a short
 * bounce. A picked photo appears at once as a faint preview, and its uploaded path is then saved
 * through `useUpdatePicture`. The preview goes a moment after both upload and save have ended.
 * Removal skips the upload and saves an empty path, after a question in the same sheet.
 */
import { useEffect, useRef, useState } from "react";
import { ActivityIndicator, View } from "react-native";
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from "react-native-reanimated";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { picture } from "@/core/utils/images";
import { Base } from "@/ui/Base";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";
import { PhotoSourceSheet } from "@/ui/media/PhotoSourceSheet";
import { Picture } from "@/ui/media/Picture";
import { usePhotoUpload } from "@/ui/media/usePhotoUpload";
import { PillButton } from "@/ui/modals/PillButton";
import { ScaleButton } from "@/ui/ScaleButton";

import { useUpdatePicture } from "./queries";

/** How long the preview outlasts the save, while the new picture loads from the image host. */
const PREVIEW_TIME = 1000;

/** The member's picture, with the sheet that changes or removes it. */
export function Avatar({ stored }: { stored: string }) {
  // One state drives the sheet, so the menu and the question can't both be open; the sheet is
  // visible in either.
  const [sheet, setSheet] = useState<"closed" | "menu" | "question">("closed");
  const [preview, setPreview] = useState<string>();
  // A ref suffices because nothing drawn depends on it, and the timer below reads its value at the
  // moment it fires.
  const wasUploaded = useRef(false);
  const scale = useSharedValue(1);
  const bounce = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  const closeSheet = () => setSheet("closed");

  const { mutate: onUpdatePicture, pending, isPending } = useUpdatePicture();
  const { choose, isUploading } = usePhotoUpload({
    directory: "profile",
    // The flag is cleared for each new photo, or an earlier upload would make a failed one bounce.
    onPicked(photo) {
      wasUploaded.current = false;
      setPreview(photo.path);
      closeSheet();
    },
    onUploaded(path) {
      wasUploaded.current = true;
      onUpdatePicture(path);
    },
  });
  // The newest unsaved path wins over the stored one. `??` matters here: with "a.jpg" stored and
  // "" pending, the result is "", so a removal shows at once, while `||` would bring "a.jpg" back.
  const current = pending.at(-1) ?? stored;

  // True once a preview is up and neither upload nor save is running, whether they succeeded or
  // not. A failed upload therefore clears its preview too, but without the bounce.
  const isPreviewDone = preview !== undefined && !isUploading && !isPending;
  useEffect(() => {
    if (!isPreviewDone) return;
    const timer = setTimeout(() => {
      setPreview(undefined);
      if (!wasUploaded.current) return;
      scale.set(
        withSequence(
          withTiming(1.1, { duration: 400, easing: Easing.linear }),
          withTiming(1, { duration: 400, easing: Easing.bounce }),
        ),
      );
    }, PREVIEW_TIME);
    // If work starts again within the second, or the component unmounts, the timer is dropped and
    // can't clear a preview that is still needed.
    return () => clearTimeout(timer);
  }, [isPreviewDone, scale]);

  // Tests `current` and not `stored`, so a picture whose removal is still pending can't be removed
  // twice.
  function openDeleteAvatarModal() {
    if (current) setSheet("question");
    else flash("등록된 사진이 없습니다.");
  }

  function deleteAvatar() {
    closeSheet();
    onUpdatePicture("");
  }

  return (
    <>
      <ScaleButton
        aria-label="프로필 사진"
        aria-busy={isUploading}
        disabled={isUploading}
        scale={1.05}
        onPress={() => setSheet("menu")}
      >
        <Animated.View style={[classes("w-160 h-160 rounded-80 bg-gray100"), bounce]}>
          {preview ? (
            <Picture
              source={preview}
              style={classes("absolute w-160 h-160 rounded-80 opacity-0.5")}
            />
          ) : null}
          <Picture
            source={picture({ picture: current })}
            fallback={picture()}
            color="transparent"
            style={classes("w-160 h-160 rounded-80")}
          />
          <View
            style={classes(
              "absolute right-n4 bottom-n4 w-56 h-56 rounded-28 bg-white flex-center shadow1",
            )}
          >
            {isUploading ? (
              <ActivityIndicator color={palette.blue} />
            ) : (
              <DefaultIcon type="camera" size={vw(32)} fill={palette.blue} />
            )}
          </View>
        </Animated.View>
      </ScaleButton>

      <PhotoSourceSheet
        isVisible={sheet !== "closed"}
        onClose={closeSheet}
        onChoose={choose}
        onDelete={openDeleteAvatarModal}
      >
        {sheet === "question" && (
          <Animated.View style={[classes("px-40 pt-70 pb-40 gap-60"), fadingIn]}>
            <Base size={34} isBold style={classes("text-center")}>
              사진을 삭제하시겠습니까?
            </Base>
            <View style={classes("flex-row gap-20")}>
              <PillButton text="취소하기" look="flex bg-black" onPress={closeSheet} />
              <PillButton text="삭제하기" look="flex bg-red" onPress={deleteAvatar} />
            </View>
          </Animated.View>
        )}
      </PhotoSourceSheet>
    </>
  );
}

/**
 * Only the start is given, so the question fades and rises from 24 lower to its own style.
 */
const fadingIn = {
  animationName: { from: { opacity: 0, transform: [{ translateY: 24 }] } },
  animationDuration: 300,
} as const;
