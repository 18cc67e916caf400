/*
 * Lets the user pick photos, uploads them and shows them as tiles that can be removed after a
 * question. The list itself belongs to the form: `add` opens the picker, `pick` hands the result
 * to `uploads`, and that reports back through the form's callbacks, so new tiles appear by way of
 * `files`. Uploads outlast single renders, which is why their controller sits in state and reaches
 * the current callbacks through a ref.
 */
import { useEffect, useRef, useState } from "react";
import { ActivityIndicator, View, type StyleProp, type ViewStyle } from "react-native";

import { messageOf } from "@/core/api/client";
import { onUploadImage } from "@/core/api/uploadImage";
import { useMutation } from "@/core/mutation";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { asset } from "@/core/utils/images";
import { checkPermission } from "@/core/utils/permissions";
import { imagePickerOptions } from "@/core/utils/photos";
import { photos } from "@/platform/photos";
import type { PhotoOptions } from "@/platform/photos/types";

import { Base } from "../Base";
import { DefaultIcon } from "../icons/DefaultIcon";
import { SmallIcon } from "../icons/SmallIcon";
import { AcceptModal } from "../modals/AcceptModal";
import type { SwitchingModalHandle } from "../modals/types";
import { ScaleButton } from "../ScaleButton";
import { Touch } from "../Touch";
import type { PhotoFile } from "./photoFile";
import { Picture } from "./Picture";
import { createUploads, type PhotoOwner } from "./uploads";

interface PicturesProps extends PhotoOwner {
  files: PhotoFile[];
  /**
   * Called only once the user has accepted the question.
   */
  onRemove: (file: PhotoFile) => void;
  /** Most photos; 1 picks a single cropped one, 0 sets no limit. */
  max?: number;
  /** Where the image host keeps them. */
  directory: string;
  style?: StyleProp<ViewStyle>;
}

/** The photo field of forms. Its owner keeps the list: see `usePhotos`. */
export function Pictures(props: PicturesProps) {
  const { files, onRemove, max = 1, directory, style } = props;
  // The effect below has no dependency list and so refreshes this after each render. An upload
  // that ends several renders after it began thus calls the form's present callbacks, not those it
  // started with.
  const owner = useRef<PhotoOwner>(props);
  useEffect(() => {
    owner.current = props;
  });

  // Made once, because it holds the set of uploads under way; a new one at each render would
  // forget them and `count()` would fall to 0. The `directory` of the first render therefore stays
  // in use.
  const [uploads] = useState(() =>
    createUploads({
      upload: (images) => onUploadImage({ images, path: directory }),
      onFailure: (error) => flash(messageOf(error)),
    }),
  );
  const question = useRef<SwitchingModalHandle>(null);
  const [unwanted, setUnwanted] = useState<PhotoFile>();

  const pick = useMutation({
    mutationFn: (options: PhotoOptions) => photos.pick(options),
    errorMessage: "사진을 불러오지 못했습니다.",
    onSuccess(picked, { maxFiles }) {
      // Cuts whatever comes back beyond `maxFiles`, where 0 means no limit: with one place free
      // and three photos picked, only the first is uploaded. An empty pick starts nothing.
      const allowed = maxFiles ? picked.slice(0, maxFiles) : picked;
      if (allowed.length > 0) void uploads.start(allowed, () => owner.current);
    },
  });

  function add() {
    // Previews in `files` are left out because `count()` already includes them; it also covers
    // forms that show no previews. With `max` 5, two stored photos and two on their way, `held` is
    // 4 and `free` is 1.
    const held = files.filter((file) => !file.is_preview).length + uploads.count();
    const free = max - held;
    // With `max` 0, `free` can't rise above 0, hence the separate test for "no limit".
    if (max !== 0 && free <= 0) return flash(`사진은 ${max}장만 등록됩니다.`);

    checkPermission("photo");
    const options = imagePickerOptions({
      width: 1280,
      height: 1024,
      multiple: max !== 1,
      maxFiles: max === 0 ? 0 : free,
      cropping: max === 1,
      includeBase64: false,
    });
    pick.mutate(options);
  }

  function remove() {
    if (unwanted) onRemove(unwanted);
    // `AcceptModal` stays open when it is given `accept`, so it has to be hidden here.
    question.current?.setVisible(false);
  }

  return (
    <View style={[classes("flex-row m-n10"), style]}>
      <ScaleButton
        aria-label="사진 추가"
        style={classes("w-120 h-120 m-10 rounded-30 border-2 border-gray100 flex-center gap-12")}
        onPress={add}
      >
        <DefaultIcon type="camera" />
        {max !== 0 && (
          <Base size={22} isBold>
            {files.length}/{max}
          </Base>
        )}
      </ScaleButton>

      <View style={classes("flex flex-row flex-wrap")}>
        {files.map((file, index) => (
          <Thumbnail
            key={index}
            file={file}
            onRemove={() => {
              // Keeps the object itself, not its index: `usePhotos` removes by identity, and the
              // list may change while the question is open.
              setUnwanted(file);
              question.current?.setVisible(true);
            }}
          />
        ))}
      </View>

      <AcceptModal ref={question} withLogoMessage="사진을 삭제하시겠습니까?" accept={remove} />
    </View>
  );
}

/**
 * A preview's path is an address on the phone and goes to `Picture` as it is, while a stored path
 * passes through `asset`. Only stored photos get the remove button; previews leave the list
 * through `removeCache`.
 */
function Thumbnail({ file, onRemove }: { file: PhotoFile; onRemove: () => void }) {
  const tile = classes("w-120 h-120 rounded-30");

  if (file.is_preview) {
    return (
      <View aria-label="사진을 올리는 중" style={classes("m-10 flex-center")}>
        <Picture source={file.file_path} style={[tile, classes("opacity-0.2")]} />
        <ActivityIndicator color={palette.blue} style={classes("position-absolute")} />
      </View>
    );
  }
  return (
    <View style={classes("m-10 flex-center")}>
      <Picture source={asset(file.file_path, { w: 480 })} style={tile} />
      <Touch
        aria-label="사진 삭제"
        hitSlop={10}
        style={[
          classes("position-absolute w-46 h-46 rounded-46 flex-center"),
          { backgroundColor: "rgba(0, 0, 0, 0.6)" },
        ]}
        onPress={onRemove}
      >
        <SmallIcon type="times" size={vw(16)} fill={palette.white} />
      </Touch>
    </View>
  );
}
