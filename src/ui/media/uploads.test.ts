/*
 * Checks `createUploads` against a small form kept in memory, with requests that stay open until a
 * test resolves or rejects them. Each test picks photos, settles the requests in the order it
 * wants and awaits the promises of the picks before it looks at the form again.
 */
import { expect, test } from "vitest";

import type { PhotoFile } from "./photoFile";
import { createUploads, type PhotoOwner } from "./uploads";

/** A form as the app's forms are, and uploads that the test ends itself. */
function setUp(hasPreviews: boolean) {
  const form = { files: [{ file_path: "old.jpg" }] as PhotoFile[], isUploading: false };
  const owner: PhotoOwner = {
    added: (files) => void (form.files = [...form.files, ...files]),
    setIsUploading: (isUploading) => void (form.isUploading = isUploading),
    removeCache: hasPreviews
      ? async () => void (form.files = form.files.filter((file) => !file.is_preview))
      : undefined,
  };
  // One entry per pick, in the order of the picks. `start` calls `upload` before its first
  // `await`, so the entry exists as soon as `pick` has returned.
  const requests: PromiseWithResolvers<string[]>[] = [];
  const failures: unknown[] = [];
  const uploads = createUploads({
    upload() {
      const request = Promise.withResolvers<string[]>();
      requests.push(request);
      return request.promise;
    },
    onFailure: (error) => failures.push(error),
  });
  const pick = (...paths: string[]) =>
    uploads.start(
      paths.map((path) => ({
        path,
        mime: "image/jpeg",
        filename: path,
        width: 1,
        height: 1,
        size: 1,
      })),
      () => owner,
    );
  // Puts previews in brackets, so that one list shows both order and state.
  const shown = () =>
    form.files.map(({ file_path, is_preview }) => (is_preview ? `(${file_path})` : file_path));
  return { form, uploads, requests, failures, pick, shown };
}

test("previews give way to the stored photos", async () => {
  const { form, requests, pick, shown } = setUp(true);
  const done = pick("a", "b");
  expect(shown()).toEqual(["old.jpg", "(a)", "(b)"]);
  expect(form.isUploading).toBe(true);

  requests[0]?.resolve(["1.jpg", "2.jpg"]);
  await done;
  expect(shown()).toEqual(["old.jpg", "1.jpg", "2.jpg"]);
  expect(form.isUploading).toBe(false);
});

test("a pick that fails takes nothing else with it, and the next one works", async () => {
  const { form, uploads, requests, failures, pick, shown } = setUp(true);
  const failing = pick("a");
  const other = pick("b", "c");

  requests[0]?.reject("서버 오류");
  // Doesn't throw: `start` catches the rejection and passes it to `onFailure`.
  await failing;
  expect(failures).toEqual(["서버 오류"]);
  // `removeCache` has dropped all three previews, and those of the pick still running were added
  // again.
  expect(shown()).toEqual(["old.jpg", "(b)", "(c)"]);
  expect(form.isUploading).toBe(true);
  // Counts photos, not picks: one pick of two is left.
  expect(uploads.count()).toBe(2);

  const again = pick("a");
  requests[1]?.resolve(["2.jpg", "3.jpg"]);
  // Index 2 is the repeated pick, as the failed request keeps index 0. Its photo comes last in the
  // list because its request is resolved last.
  requests[2]?.resolve(["1.jpg"]);
  await Promise.all([other, again]);
  expect(shown()).toEqual(["old.jpg", "2.jpg", "3.jpg", "1.jpg"]);
  expect(form.isUploading).toBe(false);
});

test("without previews nothing shows until the photos are stored", async () => {
  const { requests, failures, pick, shown } = setUp(false);
  const [first, second] = [pick("a"), pick("b")];
  expect(shown()).toEqual(["old.jpg"]);

  requests[0]?.resolve(["1.jpg"]);
  // An upload that resolves without any path counts as failed, which gives the single entry in
  // `failures` below.
  requests[1]?.resolve([]);
  await Promise.all([first, second]);
  expect(shown()).toEqual(["old.jpg", "1.jpg"]);
  expect(failures).toHaveLength(1);
});
