import { randomUUID } from "node:crypto";
import { existsSync, mkdirSync, writeFileSync } from "node:fs";
import { mkdir, readFile, rename, writeFile } from "node:fs/promises";
import { dirname, join } from "node:path";

import { z } from "zod";

import { today } from "../clock.ts";
import { features } from "../features.ts";
import type { Picture } from "../http/pictures.ts";
import { refuse } from "../refusal.ts";
import type { WebRequest } from "../routes.ts";
import { dataFolder } from "../store.ts";

/** Where the forms of the app put their pictures. */
export const folders = [
  "profile",
  "comment",
  "chat",
  "game",
  "board",
  "club",
  "center",
  "center/auth",
  "inqury",
  "record",
] as const;

const uploads = join(dataFolder, "uploads");
const resizedCache = join(dataFolder, "sized");

/**
 * Lists show a picture's thumbnail, "…_thmbnail.jpg"; the full size lies at the same path
 * without that ending. Only the full size is kept, the thumbnail is made when it is asked for.
 */
const thumbnailSuffix = "_thmbnail";
const thumbnailWidth = 1080;

/** Keeps a picture and returns its path on the image host. */
export function savePicture(
  { data, extension }: Picture,
  folder: (typeof folders)[number],
): string {
  const path = `${folder}/${today().replaceAll("-", "")}/${randomUUID()}`;
  const file = join(uploads, `${path}.${extension}`);
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, data);
  return `${path}${thumbnailSuffix}.${extension}`;
}

/** Pictures of the demo community are drawn when somebody looks: "drawn/portrait/17.jpg". */
const drawing = (name: string) =>
  features.find(({ drawings }) => Object.hasOwn(drawings, name))?.drawings[name];

/** No dots but the last, so a path never leads out of its folder. */
const pathPattern = /^(?:[\w-]+\/)+[\w-]+\.(jpg|png)$/;

const fullSizePath = (path: string) => path.replace(thumbnailSuffix, "");

function isKnown(path: string): boolean {
  if (!pathPattern.test(path)) return false;
  const [start, name = ""] = path.split("/");
  return start === "drawn"
    ? drawing(name) !== undefined
    : existsSync(join(uploads, fullSizePath(path)));
}

/** Pictures that the app and its shared links ask for by a fixed name. */
const fixedPictures = new Map([
  ["profile.jpg", "drawn/profile/none.jpg"],
  ["center/1.jpg", "drawn/center/lanes-1.jpg"],
  ["center/2.jpg", "drawn/center/lounge-2.jpg"],
  ["og.jpg", "drawn/banner/strike-wide.jpg"],
]);

/** A picture that a request names: one that was uploaded here, or none. */
export const picturePath = z
  .string()
  .refine((path) => path === "" || isKnown(path), "사진을 다시 선택해주세요.");

async function original(path: string): Promise<Buffer> {
  const [start, name = "", key = ""] = path.split("/");
  if (start !== "drawn") return readFile(join(uploads, fullSizePath(path)));
  return Buffer.from(drawing(name)?.(key.replace(/\.\w+$/, "")) ?? "");
}

const size = z.coerce.number().min(1).max(4000).transform(Math.round).optional().catch(undefined);
const resizeQuery = z.object({
  w: size,
  h: size,
  q: size.transform((value) => value && Math.min(value, 100)),
});

/** The image host: any picture, in the size (`w`, `h`) and quality (`q`) that is asked for. */
export async function servePicture({ rest, query, response }: WebRequest<string>): Promise<void> {
  const path = fixedPictures.get(rest) ?? rest;
  if (!isKnown(path)) return refuse("사진을 찾을 수 없습니다.", { status: 404 });

  const { w, h, q } = resizeQuery.parse(Object.fromEntries(query));
  const width = w ?? (!h && path.includes(thumbnailSuffix) ? thumbnailWidth : undefined);
  const file = join(resizedCache, `${width ?? ""}x${h ?? ""}-${q ?? ""}`, path);

  const picture = existsSync(file) ? await readFile(file) : await resize(path, file, width, h, q);
  response.writeHead(200, {
    "content-type": path.endsWith("png") ? "image/png" : "image/jpeg",
    "cache-control": "public, max-age=31536000, immutable",
  });
  response.end(picture);
}

async function resize(path: string, file: string, width?: number, height?: number, quality = 82) {
  const { default: sharp } = await import("sharp");
  const picture = sharp(await original(path)).resize({
    width,
    height,
    fit: "cover",
    // A drawing is enlarged, but not beyond any screen: that takes seconds.
    withoutEnlargement: !path.startsWith("drawn/") || (width ?? 0) > 2000,
  });
  const result = await (
    path.endsWith("png") ? picture.png() : picture.jpeg({ quality })
  ).toBuffer();
  const draft = `${file}.${randomUUID()}`;
  await mkdir(dirname(file), { recursive: true });
  await writeFile(draft, result);
  await rename(draft, file);
  return result;
}
