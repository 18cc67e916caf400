import { z } from "zod";

/**
 * The fields of a request, by the type with which the app sends it, so that neither side can misspell one:
 *
 *     z.object({ pgr_seq: id, memo: typed(200) } satisfies Fields<PracticeUpdate>)
 */
export type Fields<Sent> = Record<keyof Sent, z.ZodType>;

/** The kinds of values that requests carry, beside zod's own. */

const digits = z.string().regex(/^\d{1,15}$/);

/** An id or a count, sent as a number or as text. */
export const whole = z.union([z.int().nonnegative(), digits.transform(Number)]);
export const id = whole.refine((value) => value > 0);

/** "T" and "F", true and false, 1 and 0. */
export const flag = z
  .union([z.boolean(), z.enum(["T", "F", "1", "0", "true", "false"]), z.literal([0, 1])])
  .transform((value) => [true, "T", "1", "true", 1].includes(value));

/** The page of a list, from 1. */
export const page = z
  .union([z.literal(""), id])
  .optional()
  .transform((value) => value || 1);

/** What the app sends along, but this server does not go by. */
export const anything = z.unknown().optional();

export const day = z.iso.date("날짜를 확인해주세요.");

/** What a user typed, without the blanks around it. Editors of the app send line breaks as "<br>". */
export const typed = (longest: number) =>
  z
    .string()
    .transform((text) => text.replace(/<br\s*\/?>/gi, "\n").trim())
    .pipe(z.string().max(longest));

/** What the user reads when a value is refused; the server's log names the field. */
z.config({
  customError: (issue) => {
    if (issue.code === "too_big" && issue.origin === "string")
      return `${issue.maximum}자까지 입력할 수 있습니다.`;
    if (issue.input === undefined || issue.input === "") return "필요한 항목이 비어 있습니다.";
    return "입력한 내용을 확인해주세요.";
  },
});
