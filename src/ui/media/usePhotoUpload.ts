import { messageOf } from "@/core/api/client";
import { onUploadImage } from "@/core/api/uploadImage";
import { useMutation } from "@/core/mutation";
import { checkPermission } from "@/core/utils/permissions";
import { imagePickerOptions } from "@/core/utils/photos";
import { photos } from "@/platform/photos";
import type { PickedPhoto } from "@/platform/photos/types";

export type PhotoSource = "camera" | "album";

interface PhotoUploadOptions {
  /** Where the image host keeps it: "profile", "comment", "game". */
  directory: string;
  /** A photo was chosen and its upload begins: time to close the menu. */
  onPicked?: (photo: PickedPhoto) => void;
  /** Gets the photo's path on the image host. */
  onUploaded: (path: string) => void;
  /** The toast of a failed upload, in place of the server's message. */
  errorMessage?: string;
}

const UPLOAD_FAILED = "이미지 업로드에 실패했습니다";

async function pickPhoto(source: PhotoSource): Promise<PickedPhoto | undefined> {
  checkPermission(source === "camera" ? "camera" : "photo");
  const options = imagePickerOptions({ width: 1280, height: 1024, includeBase64: false });
  const [photo] = await (source === "camera" ? photos.take(options) : photos.pick(options));
  return photo;
}

async function uploadPhoto(photo: PickedPhoto, directory: string): Promise<string> {
  const [path] = (await onUploadImage({ images: photo, path: directory })) ?? [];
  if (!path) throw new Error(UPLOAD_FAILED);
  return path;
}

const describeFailure = (error: unknown) =>
  error instanceof Error ? error.message : messageOf(error);

/** One cropped photo from the camera or the album, uploaded at once; see `PhotoSourceSheet`. */
export function usePhotoUpload({
  directory,
  onPicked,
  onUploaded,
  errorMessage,
}: PhotoUploadOptions) {
  const upload = useMutation({
    mutationFn: (photo: PickedPhoto) => uploadPhoto(photo, directory),
    errorMessage: errorMessage ?? describeFailure,
    onSuccess: (path) => onUploaded(path),
  });
  const pick = useMutation({
    mutationFn: pickPhoto,
    errorMessage: describeFailure,
    onSuccess(photo) {
      if (!photo) return;
      onPicked?.(photo);
      upload.mutate(photo);
    },
  });

  return { choose: (source: PhotoSource) => pick.mutate(source), isUploading: upload.isPending };
}
