/*
 * Shows the chosen photo and lets the member replace or remove it through a menu. A picked photo
 * is uploaded at once, and the resulting path is stored in the form's "picture" field, from which
 * the preview is drawn. Removal goes through a second modal that asks first. The upload state is
 * passed to the owner and also disables the avatar button.
 */
import { useEffect, useRef } from "react";
import { useFormContext, useWatch } from "react-hook-form";
import { ActivityIndicator, View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { asset, picture } from "@/core/utils/images";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";
import { PhotoSourceMenu } from "@/ui/media/PhotoSourceSheet";
import { Picture } from "@/ui/media/Picture";
import { usePhotoUpload } from "@/ui/media/usePhotoUpload";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import { Modal } from "@/ui/modals/Modal";
import type { SwitchingModalHandle } from "@/ui/modals/types";
import { ScaleButton } from "@/ui/ScaleButton";
import type { SignUpForm } from "../types";

interface AvatarProps {
  /** The step's button waits while a photo is uploaded. */
  onUploadingChange: (isUploading: boolean) => void;
}

/** The new member's photo, uploaded as soon as it is chosen. */
export function Avatar({ onUploadingChange }: AvatarProps) {
  const { control, setValue } = useFormContext<SignUpForm>();
  // Subscribes to the field, so that an upload or a removal redraws the preview; getValues would
  // not.
  const path = useWatch({ control, name: "picture" });
  const menu = useRef<SwitchingModalHandle>(null);
  const question = useRef<SwitchingModalHandle>(null);

  const { choose, isUploading } = usePhotoUpload({
    directory: "profile",
    // The menu closes as soon as a photo is picked, so the spinner on the avatar is visible during
    // the upload.
    onPicked: () => menu.current?.setVisible(false),
    // The form changes only after the upload has completed; until then, and if it fails, it holds
    // the previous path.
    onUploaded: (uploaded) => setValue("picture", uploaded),
  });
  // Also runs when the callback changes, so the owner should pass one with a stable identity; a
  // new function at each render would be called after each render.
  useEffect(() => onUploadingChange(isUploading), [isUploading, onUploadingChange]);

  function openDeleteAvatarModal() {
    // Changes from the menu to the question through the modal's own switch, instead of showing
    // both at once. Without a photo the menu stays open and only a message appears.
    if (path) menu.current?.switch(question.current);
    else flash("등록된 사진이 없습니다.");
  }

  // Clears the form's path and brings back the default picture. No request is made here, so the
  // uploaded file itself is not touched.
  function deleteAvatar() {
    question.current?.setVisible(false);
    setValue("picture", "");
  }

  return (
    <>
      <ScaleButton
        aria-label="프로필 사진"
        aria-busy={isUploading}
        disabled={isUploading}
        style={classes("align-self-center w-200 h-200")}
        onPress={() => menu.current?.setVisible(true)}
      >
        {isUploading ? (
          <View style={classes("w-full h-full rounded-200 flex-center bg-gray100")}>
            <ActivityIndicator color={palette.blue} />
          </View>
        ) : (
          <Picture
            source={path ? { uri: asset(path, { w: 800 }) } : picture()}
            style={classes("w-full h-full rounded-200")}
          />
        )}
        <View
          style={classes(
            "position-absolute right-0 bottom-0 w-68 h-68 rounded-68 flex-center bg-white border-2 border-gray300",
          )}
        >
          <DefaultIcon type="camera" size={vw(36)} fill="rgb(0, 78, 185)" />
        </View>
      </ScaleButton>

      <Modal ref={menu} label="프로필 사진">
        <PhotoSourceMenu onChoose={choose} onDelete={openDeleteAvatarModal} />
      </Modal>
      <AcceptModal
        ref={question}
        withLogoMessage="사진을 삭제하시겠습니까?"
        accept={deleteAvatar}
      />
    </>
  );
}
