import { Image, type ImageSourcePropType } from "react-native";

import { config } from "../config";

type Params = Record<string, string | number>;

/** Sets query parameters of an address, replacing those of the same name. */
export function appendParams(url: string, params?: Params): string {
  if (!params || Object.keys(params).length === 0) return url;
  const [address = "", query] = url.split("?");
  const search = new URLSearchParams(query);
  for (const [name, value] of Object.entries(params)) search.set(name, String(value));
  return `${address.replace(/\/$/, "")}?${search}`;
}

/** The address of a stored picture; a full web address stays as it is. */
export function asset(path: unknown, params?: Params): string {
  if (typeof path !== "string") return "";
  const isAddress = /^https?:\/\//i.test(path);
  return appendParams(isAddress ? path : `${config.img.host}/${path.replace(/^\/+/, "")}`, params);
}

const defaultPicture: ImageSourcePropType = require("@/assets/profile.png");
const dummies: Record<"club" | "center", ImageSourcePropType[]> = {
  club: [require("@/assets/club/dummy1.png"), require("@/assets/club/dummy2.png")],
  center: [require("@/assets/center/dummy1.png"), require("@/assets/center/dummy2.png")],
};

export function picture(person?: { picture?: string | null }): ImageSourcePropType {
  return person?.picture ? { uri: asset(person.picture, { w: 480 }) } : defaultPicture;
}

/** One of the two placeholders for a club or a centre without a picture. */
export function dummy(kind: "club" | "center", id?: number): ImageSourcePropType {
  const pictures = dummies[kind];
  // The same id always gets the same picture.
  const index = id ? id % pictures.length : Math.floor(Math.random() * pictures.length);
  return pictures[index] ?? defaultPicture;
}

interface LessonImage {
  path?: string | null;
  w: number;
  h: number;
  q?: number;
}

export function getReszieImageQuery({ path, w, h, q }: LessonImage): string {
  return `${path}?w=${w}&h=${h}${q ? `&q=${q}` : ""}`;
}

export function getLessonImage(image: LessonImage): ImageSourcePropType {
  return image.path ? { uri: config.lessonCdn.host + getReszieImageQuery(image) } : defaultPicture;
}

/** What waits for a picture's size goes on without it after this many milliseconds. */
const SIZE_TIMEOUT = 8000;

/** The size of a stored picture; on a failure the error takes its place. */
export function getSize(file: {
  file_path: string;
}): Promise<{ width: number; height: number } | Error> {
  return new Promise((resolve) => {
    setTimeout(() => resolve(new Error("The picture has not arrived.")), SIZE_TIMEOUT);
    // With callbacks: in the browser `getSize` returns no promise.
    Image.getSize(
      asset(file.file_path),
      (width, height) => resolve({ width, height }),
      (error) => resolve(error instanceof Error ? error : new Error(String(error))),
    );
  });
}
