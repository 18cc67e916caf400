/*
 * Changes the caller's own member row: picture and player type, nickname, push consent and
 * certified identity. It also counts the posts, comments and likes for the profile. Each change is
 * validated by its own schema and ends in an `update` of `member.id`, so no request can name
 * another member's row to write to.
 */
import { z } from "zod";

import type { CertifiedMember, NickNameChange } from "../../../src/features/mypage/edit/types.ts";
import type {
  PostsSummary,
  ProfileChange,
  PushConsent,
} from "../../../src/features/mypage/profile/types.ts";
import {
  consumeIdentity,
  freshIdentity,
  identityField,
  refuseOtherOwner,
  withHyphens,
} from "../../auth/identities.ts";
import { isNickNameFree, nickName, nickNameTaken } from "../../auth/nickNames.ts";
import { picturePath } from "../../core/pictures.ts";
import { type Fields, flag, id } from "../../fields.ts";
import { usersPosts } from "../../posts/routes/usersPosts.ts";
import { forbid, refuse } from "../../refusal.ts";
import { api, apiv2 } from "../../routes.ts";
import { one, update } from "../../store.ts";

/** Each count is the length of the list that it opens. */
apiv2.get("users/posts-summary", {}, ({ member }): PostsSummary => {
  // `usersPosts` supplies the list's own query, which is wrapped here as a subquery, so its
  // conditions need no second copy.
  const count = (kind: Parameters<typeof usersPosts>[0]) =>
    one<{ count: number }>`select count(*) as count from (${usersPosts(kind, member.id)})`?.count;
  return {
    postsCount: count("posts"),
    commentsCount: count("comments"),
    likesCount: count("posts-liked"),
  };
});

const profile = z.object({
  picture: picturePath.optional(),
  isDisabledPerson: flag.optional(),
  playerType: z.enum(["A", "P"]).optional(),
} satisfies Fields<ProfileChange>);

apiv2.patch("users", { body: profile }, ({ body, member }) => {
  // Fields left out keep the member's present values. For example, a body with only `playerType`
  // "A" sets `is_pro` to false and leaves the picture and `is_disabled` as they were.
  update("members", member.id, {
    picture: body.picture ?? member.picture,
    is_disabled: body.isDisabledPerson ?? member.is_disabled,
    is_pro: body.playerType ? body.playerType === "P" : member.is_pro,
  });
});

const nickNameChange = z.object({ nickname: nickName } satisfies Fields<NickNameChange>);

apiv2.patch("users/nickname", { body: nickNameChange }, ({ body, member }) => {
  if (!isNickNameFree(body.nickname, member.id)) refuse(nickNameTaken, { status: 409 });
  update("members", member.id, { nick_name: body.nickname });
});

const pushConsent = z.object({ is_push: flag } satisfies Fields<PushConsent>);

api("my/push/update", { body: pushConsent }, ({ body, member }) => {
  update("members", member.id, { is_push: body.is_push });
});

const certified = z.looseObject({
  ...identityField.shape,
  userId: id,
} satisfies Partial<Fields<CertifiedMember>>);

/** The facts come from the stored certification, whatever the request says beside its id. */
apiv2.post("users/identity", { body: certified }, ({ body, member }) => {
  const identity = freshIdentity(body.imp_uid);
  // Both must be the caller: the member named in the request and the one who looked the
  // certification up. Knowing another member's `imp_uid` is therefore not enough.
  if (body.userId !== member.id || identity.looked_up_by !== member.id)
    forbid("본인의 인증 정보만 저장할 수 있습니다.");
  refuseOtherOwner(identity, member.id);

  const { name, gender, birth } = identity;
  const phone = withHyphens(identity.phone);
  // `is_identified` is also what the market board asks for before it lets a member write.
  update("members", member.id, { name, gender, birth, phone, is_identified: true });
  // Consumed last, after the checks and the update, so a refused request does not use the
  // certification up.
  consumeIdentity(identity, member.id);
});
