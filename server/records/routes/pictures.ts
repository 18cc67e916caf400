import { z } from "zod";

import type { RecordPicture, UploadAnswer } from "../../../src/features/records/types.ts";
import { savePicture } from "../../core/pictures.ts";
import type { Fields } from "../../fields.ts";
import { api } from "../../routes.ts";

/** Beside the picture itself. */
const details = z.object({
  var1: z.literal("record"),
} satisfies Fields<Omit<RecordPicture, "file">>);

/** Keeps the picture of a record that a member is about to show around. */
api("upload/run", { pictures: 1, body: details }, ({ pictures }): UploadAnswer => ({
  aPath: pictures.map((picture) => savePicture(picture, "record")),
}));
