import { useRef, type ReactNode } from "react";
import { Pressable, View } from "react-native";

import { useMutation } from "@/core/mutation";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { captures } from "@/platform/captures";
import { files } from "@/platform/files";
import { share } from "@/platform/share";

import { Base } from "../Base";
import { BoxContent, SlideUpModal } from "./SlideUpModal";

interface SnapShotModalProps {
  isVisible: boolean;
  onCancel: () => void;
  /** Shows the bar that saves and shares the picture. */
  isShareButton?: boolean;
  /** Awaited around each capture, to hide what does not belong in the picture. */
  beforeOnSnapShot?: () => void | Promise<void>;
  afterOnSnapShot?: () => void | Promise<void>;
  /** What the picture shows. */
  children?: ReactNode;
}

const FILE_NAME = "Your-File-Name.jpg";

/** Hands the picture that `capture` takes to the system's share sheet. */
export const useShareSnapShot = (capture: () => Promise<string>) =>
  useMutation({
    mutationFn: async () => share.file(await capture(), FILE_NAME),
    // Closing the share sheet counts as a failure: there is nothing to tell.
    errorMessage: false,
  });

/** Shows something that can be kept as a picture. */
export function SnapShotModal({
  isVisible,
  onCancel,
  isShareButton = false,
  beforeOnSnapShot,
  afterOnSnapShot,
  children,
}: SnapShotModalProps) {
  const box = useRef<View>(null);

  async function capture() {
    await beforeOnSnapShot?.();
    return captures.take(box, { format: "jpg", quality: 0.9 }).finally(afterOnSnapShot);
  }

  const save = useMutation({
    mutationFn: async () => files.saveToGallery(await capture(), FILE_NAME),
    onSuccess: () => flash("이미지가 저장되었습니다."),
    errorMessage: "이미지 저장에 실패했습니다.",
  });
  const send = useShareSnapShot(capture);

  return (
    <SlideUpModal isVisible={isVisible} onClose={onCancel}>
      <View style={classes("align-center gap-40")}>
        <View ref={box} collapsable={false} style={classes("rounded-40 overflow-hidden")}>
          {children}
        </View>
        {isShareButton && (
          <BoxContent
            style={classes("flex-row align-center w-500 h-90 rounded-100 overflow-hidden bg-black")}
          >
            <BarButton text="이미지저장" onPress={() => save.mutate()} />
            <View style={classes("w-2 h-30 bg-stone700")} />
            <BarButton text="공유하기" onPress={() => send.mutate()} />
          </BoxContent>
        )}
      </View>
    </SlideUpModal>
  );
}

function BarButton({ text, onPress }: { text: string; onPress: () => void }) {
  return (
    <Pressable role="button" style={classes("flex h-full flex-center")} onPress={onPress}>
      <Base style={classes("text-white")}>{text}</Base>
    </Pressable>
  );
}
