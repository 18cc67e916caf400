/*
 * Builds the options of an image picker from defaults for one cropped photo.
 */
import { palette } from "../palette";

const defaults = {
  width: 1280,
  height: 1024,
  includeBase64: true,
  writeTempFile: false,
  multiple: false,
  maxFiles: 1,
  mediaType: "photo",
  cropping: true,
  cropperToolbarTitle: "재설정",
  cropperChooseText: "선택",
  cropperCancelText: "취소",
  freeStyleCropEnabled: true,
  enableRotationGesture: true,
  cropperActiveWidgetColor: palette.blue as string,
  cropperToolbarColor: palette.white as string,
};

/**
 * The merge is shallow and makes a new object, so `defaults` stays unchanged; an override given as
 * `undefined` still replaces its default.
 */
export function imagePickerOptions(overrides: Partial<typeof defaults> = {}): typeof defaults {
  return { ...defaults, ...overrides };
}
