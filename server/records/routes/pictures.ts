import { z } from "zod";

import type { UploadAnswer } from "../../../src/features/records/types.ts";
import { savePicture } from "../../core/pictures.ts";
import { api } from "../../routes.ts";

/** Keeps the picture of a record that a member is about to show around. */
api(
  "upload/run",
  { pictures: 1, body: z.object({ var1: z.literal("record") }) },
  ({ pictures }): UploadAnswer => ({
    aPath: pictures.map((picture) => savePicture(picture, "record")),
  }),
);
