/*
 * Turns an upload into text fields and re-encoded pictures. JSON and multipart bodies take
 * separate ways to raw bytes, and both end in the same step, which decodes each picture, turns it
 * upright, limits its size and writes it anew. What the client calls the file or its type
 * therefore doesn't decide the extension.
 */
import busboy from "busboy";
import type { IncomingMessage } from "node:http";

import { z } from "zod";

import { refuse } from "../refusal.ts";
import { readJson } from "./json.ts";

/** A picture someone sent: upright, of a sensible size, without the place where it was taken. */
export interface Picture {
  data: Buffer;
  extension: "jpg" | "png";
}

interface Form {
  fields: Record<string, string>;
  pictures: Picture[];
}

const megabyte = 1024 * 1024;
const longestSide = 2560;

/**
 * Reads a form with pictures under the name "images" and short text fields, or JSON whose field
 * "file" is one picture as a data URL.
 */
export async function readForm(request: IncomingMessage, maxPictures: number): Promise<Form> {
  const type = request.headers["content-type"] ?? "";
  if (type.startsWith("application/json")) return readDataUrl(request);
  if (!type.startsWith("multipart/form-data; boundary=")) refuse("사진을 다시 올려주세요.");

  const { fields, files, problem } = await readMultipart(request, maxPictures);
  if (problem) refuse(problem, { status: 413 });
  return { fields, pictures: await Promise.all(files.map(normalizePicture)) };
}

const dataUrlForm = z.object({ file: z.string().startsWith("data:image/") }).catchall(z.string());

async function readDataUrl(request: IncomingMessage): Promise<Form> {
  // Base64 makes four characters of three bytes, so a picture of 10 MB arrives as about 13.3 MB
  // and fits within 14.
  const { file, ...fields } = dataUrlForm.parse(await readJson(request, 14 * megabyte));
  const [, data = ""] = file.split(";base64,");
  return { fields, pictures: [await normalizePicture(Buffer.from(data, "base64"))] };
}

interface Multipart {
  fields: Record<string, string>;
  files: Buffer[];
  problem?: string;
}

function createParser({ headers }: IncomingMessage, limits: busboy.Limits) {
  try {
    // busboy throws at once if the content type has no usable boundary; here that becomes a
    // refusal.
    return busboy({ headers, limits });
  } catch {
    return refuse("사진을 다시 올려주세요.");
  }
}

function readMultipart(request: IncomingMessage, maxPictures: number): Promise<Multipart> {
  const limits = { files: maxPictures, fileSize: 10 * megabyte, fields: 20, fieldSize: 1000 };
  const form = createParser(request, limits);
  return new Promise((resolve, reject) => {
    const result: Multipart = { fields: {}, files: [] };
    // A pipe doesn't end its target when the source breaks off, so the request's own events must
    // reject too, or the promise would stay open.
    const broken = () => reject(new SyntaxError("The form ends too early."));

    form.on("field", (name, value) => (result.fields[name] = value));
    // Going over a limit is only noted. The form is still read to its end, and readForm refuses it
    // afterwards with 413.
    form.on("filesLimit", () => (result.problem = `사진은 ${maxPictures}장까지 올릴 수 있습니다.`));
    form.on("file", (name, stream) => {
      const chunks: Buffer[] = [];
      stream.on("data", (chunk: Buffer) => chunks.push(chunk));
      stream.on("error", broken);
      stream.on("limit", () => (result.problem = "사진은 10MB까지 올릴 수 있습니다."));
      // Files under other names are read as well and then dropped, since busboy doesn't finish
      // while a file stream is left unread.
      stream.on("end", () => name === "images" && result.files.push(Buffer.concat(chunks)));
    });
    form.on("close", () => resolve(result));
    form.on("error", broken);
    request.on("error", broken);
    request.on("aborted", broken);
    request.pipe(form);
  });
}

async function normalizePicture(file: Buffer): Promise<Picture> {
  // Loaded with the first picture, and outside the try, so that a failing import isn't reported as
  // a bad picture.
  const { default: sharp } = await import("sharp");
  try {
    const picture = sharp(file, { limitInputPixels: 100_000_000 });
    const { hasAlpha } = await picture.metadata();
    // Without an angle, rotate follows the EXIF orientation. Sharp leaves metadata out of its
    // output by default, and with it the location. A picture of 5120 by 2560 becomes 2560 by 1280;
    // smaller ones keep their size.
    const upright = picture
      .rotate()
      .resize({ width: longestSide, height: longestSide, fit: "inside", withoutEnlargement: true });
    // JPEG has no transparency, so pictures with an alpha channel stay PNG.
    return hasAlpha
      ? { data: await upright.png().toBuffer(), extension: "png" }
      : { data: await upright.jpeg({ quality: 88 }).toBuffer(), extension: "jpg" };
  } catch {
    return refuse("사진 파일만 올릴 수 있습니다.");
  }
}
