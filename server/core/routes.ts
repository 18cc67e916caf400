import "./gateway.ts";

import { z } from "zod";

import type {
  Banner,
  BannerButton,
  BannerConfig,
  BannersRequest,
  BannerUse,
  PopupBanner,
} from "../../src/core/ads/types.ts";
import type {
  City,
  District,
  DistrictsRequest,
  PageRequest,
  UploadedPaths,
  UploadFields,
} from "../../src/core/api/types.ts";
import type { ServerSettings } from "../../src/core/app/types.ts";
import type { PushItem, PushStatus, PushToken } from "../../src/core/push/types.ts";
import type { PushCount } from "../../src/core/store/types.ts";
import { authUser } from "../auth/serializers.ts";
import { now } from "../clock.ts";
import { toFlag, paged } from "../serializers.ts";
import { anything, type Fields, flag, id, page, whole } from "../fields.ts";
import { forbid, refuse, refuseGuest } from "../refusal.ts";
import { api, apiv2, web } from "../routes.ts";
import { all, one, run, sql } from "../store.ts";
import { countAdView, hasNetworkKeys, isSignedByNetwork } from "./advertisements.ts";
import { folders, savePicture, servePicture } from "./pictures.ts";
import { registerPhone } from "./pushes.ts";
import { setting } from "./settings.ts";

/** Maintenance and forced update; 1 switches them on. */
const notices = setting("notices", {
  force_update: 0,
  forceUpdateVersion: "",
  inspection: 0,
  inspectionText: "",
});
apiv2.get("settings", { anyToken: true }, (): ServerSettings => notices.read());

// Pictures

apiv2.post(
  "uploads/images",
  {
    guest: true,
    pictures: 10,
    body: z.object({ path: z.enum(folders) } satisfies Fields<UploadFields>),
  },
  ({ body, member, pictures }): UploadedPaths => {
    // A guest chooses a photo while signing up.
    if (!member && body.path !== "profile") refuseGuest();
    return pictures.map((picture) => savePicture(picture, body.path));
  },
);
web.get("images/*", servePicture);

// Pushes. The inbox keeps out chats, and keyword alerts have a list of their own.

const inbox = sql`kind not in ('chat', 'keyword')`;

apiv2.put(
  "users/notification",
  { body: z.object({ tokenId: z.string().min(1).max(200) } satisfies Fields<PushToken>) },
  ({ body, member }) => registerPhone(body.tokenId, member.id),
);

/** The number on the bell, with the member's record as it now is. Guests' phones ask too. */
api("my/push/cnt", { guest: true }, ({ member }): PushCount => {
  if (!member) return { data: [{ push_count: 0 }], params: {} };
  const unread = all<{ push_count: number }>`
    select count(*) as push_count from pushes
    where member_id = ${member.id} and kind <> 'chat' and read_at is null`;
  return { data: unread, params: authUser(member) };
});

interface PushRow {
  id: number;
  text: string;
  link: string;
  sent_at: string;
  read_at: string | null;
}

const pageRequest = z.object({ page } satisfies Fields<PageRequest>);

api("my/push/list", { body: pageRequest }, ({ body, member }): { data: PushItem[] } => ({
  data: paged<PushRow>(
    sql`select * from pushes where member_id = ${member.id} and ${inbox} order by sent_at desc, id desc`,
    body.page,
  ).map((row) => ({
    pm_idx: String(row.id),
    push_contents: row.text,
    push_landding: row.link,
    reg_date: row.sent_at,
    is_read: toFlag(row.read_at !== null),
  })),
}));

const pushStatus = z.object({
  all: flag.optional(),
  pm_idx: id.optional(),
  is_read: flag.optional(),
  is_del: flag.optional(),
  token_id: anything,
} satisfies Fields<PushStatus>);

/** Marks as read or deletes: one notice, or all of the inbox. */
api("my/push/status", { body: pushStatus }, ({ body, member }) => {
  const which = body.all ? inbox : sql`id = ${body.pm_idx}`;
  const own = sql`member_id = ${member.id} and ${which}`;
  const changed = body.is_del
    ? run`delete from pushes where ${own}`
    : run`update pushes set read_at = coalesce(read_at, ${now()}) where ${own} and ${body.is_read}`;
  if (!changed && !body.all) refuse("알림을 찾을 수 없습니다.", { status: 404 });
});

// Regions, for pickers

api("global/city", { guest: true }, (): { data: City[] } => ({
  data: all<City>`select distinct sido as item_key, sido as item_value from regions order by id`,
}));

api(
  "global/area",
  { guest: true, body: z.object({ city: z.string() } satisfies Fields<DistrictsRequest>) },
  ({ body }): { data: District[] } => ({
    data: all<District>`
    select distinct gugun as area2, gugun from regions where sido = ${body.city} order by gugun`,
  }),
);

// Banners

interface BannerRow {
  id: number;
  location: string;
  title: string;
  image: string;
  link: string;
  buttons: string;
}

const bannersAt = (location: string) =>
  all<BannerRow>`
    select * from banners where location = ${location} and club_id is null order by sort, id`;

api(
  "banner/info",
  { guest: true, body: z.object({ location: z.string() } satisfies Fields<BannersRequest>) },
  ({ body, origin }): { data: Banner[] } => ({
    data: bannersAt(body.location).map(({ id, image, ...banner }) => ({
      bnseq: String(id),
      location: banner.location,
      title: banner.title,
      image_path: image,
      // A path is a page of this server, such as the partner shop's.
      link: banner.link.startsWith("/") ? origin + banner.link : banner.link,
    })),
  }),
);

apiv2.get(
  "banners",
  { guest: true, query: z.object({ location: z.string() }) },
  ({ query }): PopupBanner[] =>
    bannersAt(query.location).map(({ id, image, buttons, ...banner }) => ({
      bnseq: id,
      location: banner.location,
      imagePath: image,
      link: banner.link,
      bannerButtons: JSON.parse(buttons) as BannerButton[],
    })),
);

const bannerUse = z.object({
  bnseq: whole,
  type: z.enum(["view", "click"]),
} satisfies Fields<BannerUse>);

api("banner/stats", { guest: true, body: bannerUse }, ({ body: { bnseq, type } }) => {
  const count = type === "view" ? sql`views = views + 1` : sql`clicks = clicks + 1`;
  run`update banners set ${count} where id = ${bnseq}`;
});

// Advertisements

const report = z.object({
  user_id: id,
  custom_data: z.string().max(500),
  transaction_id: z.string().min(8).max(100),
});
const customData = z.looseObject({ action: z.string().max(40) });

/**
 * The network reports a watched advertisement, again and again until it is answered. It proves itself
 * by its signature. The browser's stand-in has no secret: it needs the login of the member it names, and
 * counts only as long as the network's keys are not set.
 */
apiv2.get(
  "admob/ssv",
  { guest: true, withoutKey: true, query: report },
  ({ query, rawQuery, member }) => {
    const { user_id: memberId, transaction_id: once } = query;
    if (hasNetworkKeys() ? !isSignedByNetwork(rawQuery) : member?.id !== memberId)
      forbid("광고 시청을 확인할 수 없습니다.");

    const { action, ...details } = customData.parse(JSON.parse(query.custom_data));
    const isKnown = one`select 1 from ad_views where once = ${once}`;
    const isMember = one`select 1 from members where id = ${memberId} and deleted_at is null`;
    if (!isKnown && isMember) countAdView({ memberId, action, details, once });
  },
);

/** By place: "T" is shown to everybody, "W" to testers. Without a size it is as wide as the list. */
const advertisements = setting<Record<string, BannerConfig>>(
  "advertisement-banners",
  Object.fromEntries(
    [
      "COMPETITION_LIST_TOP",
      "EVENT_LIST_TOP",
      "FREE_LIST_TOP",
      "FREE_SEARCH_TOP",
      "MARKET_DETAIL_BOTTOM",
      "MARKET_LIST_TOP",
      "MARKET_SEARCH",
      "PUBLICITY_LIST_TOP",
    ].map((place) => [place, { unitId: `banner/${place.toLowerCase()}`, active: "T" }]),
  ),
);

apiv2.get("admanagers/:location", { guest: true }, ({ params }): BannerConfig => {
  const place = advertisements.read()[params.location];
  return place ?? refuse("광고가 없습니다.", { status: 404, code: "NOT_FOUND" });
});
