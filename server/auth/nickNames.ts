import { z } from "zod";

import type { NickNameAnswer } from "../../src/features/auth/types.ts";
import { apiv2 } from "../routes.ts";
import { one } from "../store.ts";

/** The format of a nickname; `isNickNameFree` checks that nobody has it. */
export const nickName = z
  .string()
  .min(1, "닉네임을 입력해주세요.")
  .regex(/^\S*$/, "닉네임에는 공백을 넣을 수 없습니다.")
  .min(2, "2~6글자로 입력해주세요.")
  .max(6, "2~6글자로 입력해주세요.");

export const nickNameTaken = "이미 사용 중인 닉네임입니다.";

export const isNickNameFree = (name: string, memberId?: number) =>
  !one`
    select 1 from members
    where nick_name = ${name} and id is not ${memberId} and deleted_at is null`;

/** A member's own nickname is free for that member. */
apiv2.get(
  "users/nickname/available",
  { guest: true, query: z.object({ nickname: nickName }) },
  ({ query: { nickname }, member }): NickNameAnswer =>
    isNickNameFree(nickname, member?.id)
      ? { available: true }
      : { available: false, message: nickNameTaken },
);

/** The first of "김하늘", "김하늘2", "김하늘3" … that nobody has. */
export function freeNickName(wanted: string): string {
  for (let count = 1; ; count++) {
    const name = count === 1 ? wanted : `${wanted}${count}`;
    if (isNickNameFree(name)) return name;
  }
}
