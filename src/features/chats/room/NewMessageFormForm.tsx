/*
 * Collects a text and at most one picture and hands them to the outbox as messages. A picture
 * passes through two mutations, choosing and then uploading, and only the uploaded result is
 * stored for sending. The attach panel and the keyboard take turns: opening the panel dismisses
 * the keyboard, and focusing the field closes the panel. Sending empties the form at once, without
 * waiting for delivery, which is left to the outbox.
 */
import { LinearGradient } from "expo-linear-gradient";
import { useEffect, useRef, useState } from "react";
import { Keyboard, Platform, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { useMutation } from "@/core/mutation";
import { useDraft } from "@/core/navigation/drafts";
import { palette } from "@/core/palette";
import { useUser } from "@/core/session/useAuth";
import { classes, vw } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { checkPermission } from "@/core/utils/permissions";
import { imagePickerOptions } from "@/core/utils/photos";
import { photos } from "@/platform/photos";
import { Base } from "@/ui/Base";
import { Autosize } from "@/ui/fields/Autosize";
import type { FieldHandle } from "@/ui/fields/defaultFieldProps";
import { SubmitButton } from "@/ui/fields/SubmitButton";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { ScaleButton } from "@/ui/ScaleButton";

import type { ChatMessage } from "../types";
import { timestamp } from "../shared/times";
import { AttachedPicture, AttachPanel, type PictureSource } from "./Attachments";
import { KeepFocus } from "./KeepFocus";
import type { Outbox } from "./outbox";
import { UPLOAD_FAILED, useUploadPicture } from "./queries";
import { useIsSlow } from "./useIsSlow";

/**
 * What the upload yields and what is copied into the message, so the bubble can be given the
 * picture's size along with its path.
 */
type PictureFields = Pick<ChatMessage, "image" | "width" | "height">;

interface NewMessageFormFormProps {
  /** The signed-in member's id. */
  member_idx: string;
  outbox: Outbox;
  isSending: boolean;
  onSend: () => void;
}

/** The composer. */
export function NewMessageFormForm({
  member_idx,
  outbox,
  isSending,
  onSend,
}: NewMessageFormFormProps) {
  const user = useUser();
  // The button shows its busy state only if sending is slow and the form is empty. As soon as
  // something new is typed it becomes usable again, so a slow message does not hold up the next.
  const isSlow = useIsSlow(isSending);
  const upload = useUploadPicture();
  const { bottom } = useSafeAreaInsets();
  const field = useRef<FieldHandle>(null);
  const [content, setContent] = useState("");
  const [picture, setPicture] = useState<PictureFields>();
  const [isAttaching, setAttaching] = useState(false);

  // While an upload runs, an earlier picture is neither shown nor sent. It stays in `picture`, so
  // it returns if the new upload fails and is replaced if that succeeds.
  const attached = upload.isPending ? undefined : picture;
  // A text or a finished picture is enough on its own; a running upload does not count.
  const isValid = content !== "" || attached !== undefined;
  useDraft(isValid);

  // A second tap can come before the emptied form is drawn.
  const isSent = useRef(false);
  // Each successful submit clears a text or a picture, so at least one of these values changes and
  // the lock is released after the emptied form has rendered.
  useEffect(() => {
    isSent.current = false;
  }, [content, picture]);

  function onSubmit() {
    if (!isValid || isSent.current) return;
    // This check comes before anything is cleared, so a blocked user keeps the text and the
    // picture.
    if (user?.is_block === "T") {
      return flash("토브린운영자에 의해 글쓰기 권한이 제한되었습니다.");
    }
    const message = { msg: content, timestamp: timestamp(), mb_idx: member_idx };
    // A picture and a text become two messages with the same timestamp, the picture first. With a
    // picture and "hi", the outbox receives the picture with an empty `msg`, then "hi".
    const messages: ChatMessage[] = attached ? [{ ...message, ...attached, msg: "" }] : [];
    if (content) messages.push(message);
    outbox.send(...messages);
    // A ref changes immediately, whereas `content` in this closure still holds the sent text until
    // the next render, so a state variable would let a quick second tap send it twice.
    isSent.current = true;

    setContent("");
    setPicture(undefined);
    setAttaching(false);
    onSend();
  }

  function toggleAttach() {
    // Closing the panel returns to typing, while opening it puts the keyboard away to make room.
    // The field's `onFocus` also closes the panel, which agrees with the value set below.
    if (isAttaching) field.current?.focus();
    else Keyboard.dismiss();
    setAttaching(!isAttaching);
  }

  const pickPicture = useMutation({
    mutationFn(source: PictureSource) {
      checkPermission(source);
      const options = imagePickerOptions({ width: 1280, height: 1024, includeBase64: false });
      return source === "photo" ? photos.pick(options) : photos.take(options);
    },
    errorMessage: UPLOAD_FAILED,
    // The picker gives a list, of which the first photo is used; if there is none, no upload
    // starts.
    onSuccess: ([photo]) => photo && upload.mutate(photo, { onSuccess: receiveImage }),
  });

  // Runs after the upload, not after the choice. It closes the panel and returns the focus, so
  // that a text can be added to the picture before sending.
  function receiveImage(uploaded: PictureFields) {
    setPicture(uploaded);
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
      {(attached || upload.isPending) && (
        <AttachedPicture image={attached?.image} onDelete={() => setPicture(undefined)} />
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
      {isAttaching && <AttachPanel onPick={pickPicture.mutate} />}
    </View>
  );
}
