import { apiv2 } from "../../routes.ts";
import { one } from "../../store.ts";

apiv2.get("inquiry/unread/answer", {}, ({ member }): boolean =>
  Boolean(one`
    select 1 from inquiries
    where member_id = ${member.id} and answer is not null and seen_at is null
      and deleted_at is null`),
);
