import { LinearGradient } from "expo-linear-gradient";
import { useEffect, useRef, useState } from "react";
import { ActivityIndicator, Keyboard, Platform, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { onUploadImage } from "@/core/api/uploadImage";
import { palette } from "@/core/palette";
import { useUser } from "@/core/session/useAuth";
import { classes, vw } from "@/core/styles";
import { asset } from "@/core/utils/images";
import { flash } from "@/core/utils/flash";
import { checkPermission } from "@/core/utils/permissions";
import { imagePickerOptions } from "@/core/utils/photos";
import { photos } from "@/platform/photos";
import type { PickedPhoto } from "@/platform/photos/types";
import { Base } from "@/ui/Base";
import { Autosize } from "@/ui/fields/Autosize";
import type { FieldHandle } from "@/ui/fields/defaultFieldProps";
import { SubmitButton } from "@/ui/fields/SubmitButton";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { Picture } from "@/ui/media/Picture";
import { ScaleButton } from "@/ui/ScaleButton";

import type { ChatMessage } from "../types";
import { timestamp } from "../shared/times";
import { KeepFocus } from "./KeepFocus";
import type { Outbox } from "./outbox";

type Image = Pick<ChatMessage, "width" | "height"> & { path: string };

interface NewMessageFormFormProps {
  /** The signed-in member's id. */
  member_idx: string;
  outbox: Outbox;
  isSending: boolean;
  onSend: () => void;
}

/** The bar under a conversation, where messages are written. */
export function NewMessageFormForm({
  member_idx,
  outbox,
  isSending,
  onSend,
}: NewMessageFormFormProps) {
  const user = useUser();
  const isSlow = useSlow(isSending);
  const { bottom } = useSafeAreaInsets();
  const field = useRef<FieldHandle>(null);
  const [content, setContent] = useState("");
  const [image, setImage] = useState<Image | "uploading">();
  const [isAttaching, setAttaching] = useState(false);

  const attached = image === "uploading" ? undefined : image;
  const isValid = content !== "" || attached !== undefined;

  function onSubmit() {
    if (!isValid) return;
    if (user?.is_block === "T") {
      return flash("토브린운영자에 의해 글쓰기 권한이 제한되었습니다.");
    }
    const message = { msg: content, timestamp: timestamp(), mb_idx: member_idx };
    const posts: Parameters<Outbox["send"]> = [];
    if (attached) {
      const { path, ...size } = attached;
      posts.push({
        message: { ...message, msg: "", image: path, ...size },
        notice: "사진을 보냈습니다.",
      });
    }
    // One notice tells of a picture and its caption.
    if (content) posts.push({ message, notice: attached ? undefined : content });
    outbox.send(...posts);

    setContent("");
    if (attached) setImage(undefined);
    setAttaching(false);
    onSend();
  }

  function toggleAttach() {
    if (isAttaching) field.current?.focus();
    else Keyboard.dismiss();
    setAttaching(!isAttaching);
  }

  async function attach(kind: "photo" | "camera") {
    checkPermission(kind);
    const options = imagePickerOptions({ width: 1280, height: 1024, includeBase64: false });
    try {
      const [photo] = await (kind === "photo" ? photos.pick(options) : photos.take(options));
      if (photo) await upload(photo);
    } catch {
      setImage(undefined);
      flash("이미지 업로드에 실패했습니다");
    }
  }

  async function upload(photo: PickedPhoto) {
    setImage("uploading");
    const [path] = await onUploadImage({ images: photo, path: "chat" });
    if (!path) throw new Error("Nothing was stored");
    setImage({ path, width: photo.width, height: photo.height });
    setAttaching(false);
    field.current?.focus();
  }

  return (
    <View>
      <LinearGradient
        pointerEvents="none"
        colors={["rgba(0, 0, 0, 0)", "rgba(0, 0, 0, 0.05)"]}
        style={classes("position-absolute top-n20 w-full h-20")}
      />
      {image && (
        <View style={[classes("h-200 flex-center"), { backgroundColor: "rgba(0, 0, 0, 0.7)" }]}>
          {image === "uploading" ? (
            <ActivityIndicator color={palette.white} aria-label="사진을 올리는 중" />
          ) : (
            <>
              <Picture
                source={asset(image.path, { w: 480 })}
                label="첨부한 사진"
                style={classes("w-160 h-160 rounded-8")}
              />
              <ScaleButton
                aria-label="첨부한 사진 삭제"
                hitSlop={16}
                onPress={() => setImage(undefined)}
                style={classes("position-absolute top-20 right-30")}
              >
                <DefaultIcon type="times" size={vw(36)} fill={palette.white} />
              </ScaleButton>
            </>
          )}
        </View>
      )}
      <KeepFocus>
        <View
          style={[
            classes("flex-row align-flex-end gap-16 pt-8 bg-gray100"),
            classes(Platform.OS === "ios" ? "px-28 pb-32" : "px-24 pb-8"),
            // The phone's home bar lies under the bar, not in it.
            !isAttaching && bottom > 0 && { paddingBottom: Math.max(bottom, vw(8)) },
          ]}
        >
          <View style={classes("h-72 justify-center")}>
            <ScaleButton
              aria-label={isAttaching ? "첨부 닫기" : "첨부"}
              hitSlop={12}
              onPress={toggleAttach}
              style={classes("w-40 h-40 rounded-18 border-2 border-gray700 flex-center")}
            >
              <SmallIcon
                type={isAttaching ? "times" : "plus"}
                size={vw(18)}
                fill={palette.gray200}
              />
            </ScaleButton>
          </View>
          <Autosize
            ref={field}
            value={content}
            onChangeText={setContent}
            onFocus={() => setAttaching(false)}
            placeholder="메시지를 입력해주세요."
            placeholderTextColor={palette.gray500}
            minHeight={vw(38)}
            maxHeight={vw(153)}
            style={classes("flex px-28 py-17 bg-white rounded-36")}
          />
          <SubmitButton
            submit={onSubmit}
            isValid={isValid}
            validColors={palette.blue}
            invalidColors={palette.gray500}
            isSubmitting={isSlow && !isValid}
            style={classes("w-120 h-72 rounded-36 overflow-hidden border-none")}
          >
            <Base size={28} isBold={isValid} color={palette.white}>
              보내기
            </Base>
          </SubmitButton>
        </View>
      </KeepFocus>
      {isAttaching && (
        <View style={classes("h-586 bg-gray400 flex-row flex-center gap-80")}>
          <AttachButton
            label="이미지"
            icon="manager"
            color={palette.pink}
            onPress={() => attach("photo")}
          />
          <AttachButton
            label="카메라"
            icon="camera"
            color={palette.green100}
            onPress={() => attach("camera")}
          />
        </View>
      )}
    </View>
  );
}

/** Whether something lasts longer than anybody would wonder about. */
function useSlow(isGoingOn: boolean): boolean {
  const [isSlow, setSlow] = useState(false);
  useEffect(() => {
    if (!isGoingOn) return;
    const timer = setTimeout(() => setSlow(true), 500);
    return () => {
      clearTimeout(timer);
      setSlow(false);
    };
  }, [isGoingOn]);
  return isSlow;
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
