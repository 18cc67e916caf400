/*
 * Sends generated photos and plain text through the upload route of a running server, then fetches
 * the stored pictures over HTTP and measures what comes back. One server and one login serve all
 * the tests here. Uploads return thumbnail paths, from which the full-size path is derived by
 * dropping the suffix.
 */
import sharp from "sharp";
import { expect, test } from "vitest";

import { startFileServer } from "../testing/fileServer.ts";

const server = await startFileServer();
const token = await server.signIn();

/** A photo of 2800 × 1400 that lies on its side and says where it was taken. */
const photo = await sharp({
  create: { width: 2800, height: 1400, channels: 3, background: "#3d8bfd" },
})
  .withExif({ IFD0: { Copyright: "somebody" }, IFD3: { GPSLatitude: "37/1 30/1 0/1" } })
  .withMetadata({ orientation: 6 })
  .jpeg()
  .toBuffer();

function form(files: (Buffer | string)[], path = "board"): FormData {
  const data = new FormData();
  // Text goes in as raw bytes under the name "a.jpg" too, so a refusal can't rest on the file's
  // name.
  for (const file of files)
    data.append("images", new Blob([new Uint8Array(Buffer.from(file))]), "a.jpg");
  data.append("path", path);
  return data;
}
const upload = (files: (Buffer | string)[], path?: string) =>
  server.apiv2<string[]>("POST", "uploads/images", form(files, path), token);

async function look(path: string) {
  const answer = await fetch(`${server.url}/images/${path}`);
  const { width, height, exif } = await sharp(Buffer.from(await answer.arrayBuffer())).metadata();
  return { width, height, hasExif: exif !== undefined };
}

test("pictures come back upright, in any size, without what the camera noted", async () => {
  const { body: paths } = await upload([photo, photo]);
  expect(paths).toEqual([
    expect.stringMatching(/^board\/.+_thmbnail\.jpg$/),
    expect.stringMatching(/^board\/.+_thmbnail\.jpg$/),
  ]);
  const [path = ""] = paths;
  // Orientation 6 turns 2800 × 1400 into 1400 × 2800 upright; at the thumbnail's width of 1080 the
  // height is 2160.
  expect(await look(path)).toEqual({ width: 1080, height: 2160, hasExif: false });
  expect(await look(path.replace("_thmbnail", ""))).toMatchObject({ width: 1280, height: 2560 });
  expect(await look(`${path}?w=480`)).toMatchObject({ width: 480, height: 960 });
  expect(await look(`${path}?w=64&h=64&q=50`)).toMatchObject({ width: 64, height: 64 });
  // An uploaded picture is never enlarged, so a width of 3800 still gives the 1280 that was kept.
  expect(await look(`${path}?w=3800`)).toMatchObject({ width: 1280 });
});

// Eleven texts get 413 and not the 400 of a bad picture, so their number counts before their
// content. The last case is a single byte over ten megabytes.
test.each([
  ["no picture", ["#!/bin/sh"], "board", 400],
  ["one bad among good", [photo, "text"], "board", 400],
  ["a folder of its own choice", [photo], "../../server", 400],
  ["more than ten", Array<string>(11).fill("text"), "board", 413],
  ["more than ten megabytes", ["a".repeat(10 * 1024 * 1024 + 1)], "board", 413],
])("%s is refused", async (_, files, path, status) => {
  expect((await upload(files, path)).status).toBe(status);
});

// "%2f" is a slash that `fetch` sends on still encoded, "constructor" is a name every plain object
// inherits, and "%zz" can't be decoded at all.
test.each([
  "..%2f..%2ftovrin.db",
  "board/..%2f..%2ftovrin.db",
  "board/%2e%2e/%2e%2e/tovrin.db",
  "%2fetc%2fpasswd",
  "drawn/constructor/x.jpg",
  "board/none.jpg",
  "board/a.jpg%00.png",
  "%zz",
])("images/%s leads nowhere, and says so", async (path) => {
  const answer = await fetch(`${server.url}/images/${path}`);
  expect(answer.status).toBeOneOf([400, 404]);
  // Only Hangul, spaces and a final full stop pass, so a raw error text or a file path in the
  // message fails the test.
  expect(await answer.json()).toMatchObject({ message: expect.stringMatching(/^[가-힣 ]+\.$/) });
});
