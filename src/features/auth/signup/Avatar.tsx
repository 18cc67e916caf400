import { useRef } from "react";
import { useFormContext, useWatch } from "react-hook-form";
import { ActivityIndicator, Pressable, View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { asset, picture } from "@/core/utils/images";
import { checkPermission } from "@/core/utils/permissions";
import { imagePickerOptions } from "@/core/utils/photos";
import { photos } from "@/platform/photos";
import type { PickedPhoto } from "@/platform/photos/types";
import { Base } from "@/ui/Base";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";
import { Picture } from "@/ui/media/Picture";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import { Modal } from "@/ui/modals/Modal";
import type { SwitchingModalHandle } from "@/ui/modals/types";
import { ScaleButton } from "@/ui/ScaleButton";

import type { SignUpForm } from "./form";

interface AvatarProps {
  isUploading: boolean;
  onPicked: (photo: PickedPhoto) => void;
}

const options = imagePickerOptions({ width: 1280, height: 1024, includeBase64: false });

/** The new member's photo, uploaded as soon as it is chosen. */
export function Avatar({ isUploading, onPicked }: AvatarProps) {
  const { control, setValue } = useFormContext<SignUpForm>();
  const path = useWatch({ control, name: "picture" });
  const menu = useRef<SwitchingModalHandle>(null);
  const question = useRef<SwitchingModalHandle>(null);

  async function choose(from: "take" | "pick") {
    checkPermission(from === "take" ? "camera" : "photo");
    const [photo] = await photos[from](options).catch((error: unknown) => {
      if (error instanceof Error) flash(error.message);
      return [];
    });
    if (!photo) return;
    menu.current?.setVisible(false);
    onPicked(photo);
  }

  const openCamera = () => choose("take");
  const openGallery = () => choose("pick");

  function openDeleteAvatarModal() {
    if (path) menu.current?.switch(question.current);
    else flash("등록된 사진이 없습니다.");
  }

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
        <MenuRow onPress={openCamera}>카메라</MenuRow>
        <View style={classes("h-2 bg-gray100")} />
        <MenuRow onPress={openGallery}>앨범에서 선택</MenuRow>
        <View style={classes("h-2 bg-gray100")} />
        <MenuRow onPress={openDeleteAvatarModal}>사진 삭제</MenuRow>
      </Modal>
      <AcceptModal
        ref={question}
        withLogoMessage="사진을 삭제하시겠습니까?"
        accept={deleteAvatar}
      />
    </>
  );
}

function MenuRow({ onPress, children }: { onPress: () => void; children: string }) {
  return (
    <Pressable role="button" style={classes("py-39")} onPress={onPress}>
      <Base size={34} style={classes("text-center")}>
        {children}
      </Base>
    </Pressable>
  );
}
