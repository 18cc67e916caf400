export interface PickedPhoto {
  /** Local address. */
  path: string;
  mime: string;
  filename: string;
  /** Pixels. */
  width: number;
  height: number;
  /** Bytes. */
  size: number;
}

export interface PhotoOptions {
  /** Several photos, none of them cropped. */
  multiple?: boolean;
  /** Most photos of one pick; 0 sets no limit. */
  maxFiles?: number;
  cropping?: boolean;
  /** A cropped photo is made to fit, with its proportions kept. */
  width?: number;
  height?: number;
  cropperToolbarTitle?: string;
  cropperChooseText?: string;
  cropperCancelText?: string;
  cropperActiveWidgetColor?: string;
  cropperToolbarColor?: string;
}

export interface Photos {
  /** Photos from the album; none when the user cancels. */
  pick(options?: PhotoOptions): Promise<PickedPhoto[]>;
  /** A new photo from the camera; none when the user cancels. */
  take(options?: PhotoOptions): Promise<PickedPhoto[]>;
}

/** The size that fits into the bounds; a smaller picture is not enlarged. */
export function fitInto(
  picture: { width: number; height: number },
  { width = Infinity, height = Infinity }: Pick<PhotoOptions, "width" | "height">,
): { width: number; height: number } {
  const scale = Math.min(1, width / picture.width, height / picture.height);
  return { width: Math.round(picture.width * scale), height: Math.round(picture.height * scale) };
}
