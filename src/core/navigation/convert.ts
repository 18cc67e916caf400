interface Settings {
  /** Name of the product's mobile web host. */
  webHost: string;
  kakaoKey: string;
}

interface Converted {
  link: string;
  refCode?: string;
}

interface Rule {
  /** The page path holds one of these. */
  pages: readonly string[];
  /** Parameters that must be numbers above 0; `{name}` in the result is theirs. */
  needs: readonly string[];
  link: string;
}

/** In order: the first that fits wins. */
const rules: readonly Rule[] = [
  { pages: ["member/detail"], needs: ["member_idx"], link: "member/{member_idx}" },
  {
    pages: ["board/club/notice/detail"],
    needs: ["club_idx", "post_idx", "board_idx"],
    link: "club/{club_idx}/board/{board_idx}/{post_idx}",
  },
  {
    pages: ["board", "notice/detail"],
    needs: ["center_idx", "post_idx", "board_idx"],
    link: "center/{center_idx}/board/{board_idx}/{post_idx}",
  },
  {
    pages: ["board", "notice/detail"],
    needs: ["post_idx", "board_idx"],
    link: "board/{board_idx}/{post_idx}",
  },
  { pages: ["board/qa"], needs: ["qa_idx"], link: "qa/{qa_idx}" },
  { pages: ["club/detail"], needs: ["club_idx"], link: "club/{club_idx}" },
  { pages: ["club/admin"], needs: ["club_idx"], link: "club/{club_idx}/admin" },
  {
    pages: ["club/game"],
    needs: ["club_idx", "game_idx"],
    link: "club/{club_idx}/game/{game_idx}",
  },
  {
    pages: ["club/meetup"],
    needs: ["club_idx", "game_idx"],
    link: "club/{club_idx}/meetup/{game_idx}",
  },
  { pages: ["chat/detail"], needs: ["cr_idx"], link: "chat/{cr_idx}" },
  { pages: ["center/detail"], needs: ["center_idx"], link: "center/{center_idx}" },
  { pages: ["/record/summary"], needs: ["memberId"], link: "record/summary/{memberId}" },
];

const historyTabs = ["charge", "free", "paid"];
/** Shared by a key and a value ("mission/7"), and not by a page and its query. */
const sharedFeatures = ["league", "mission", "luckydraw", "secondchallenge", "festival"];

function linkOfPage(page: string, query: URLSearchParams): string | undefined {
  const rule = rules.find(
    ({ pages, needs }) =>
      pages.some((text) => page.includes(text)) &&
      needs.every((name) => Number(query.get(name)) > 0),
  );
  if (rule) return rule.link.replace(/\{(\w+)\}/g, (_, name: string) => query.get(name) ?? "");

  if (page.includes("/bluepin/history")) {
    const tab = query.get("tab") ?? "";
    return historyTabs.includes(tab) ? `bluepin/history/${tab}` : "bluepin/history";
  }
  return undefined;
}

/** The shared page of a share-receive link, whose `redirect` is encoded or simply runs to the end. */
function sharedPathOf(url: string): string | undefined {
  const [, query, path] = /^[^?]*\/share\/receive\/?\?((?:[^?]*&)?redirect=(.*))$/.exec(url) ?? [];
  if (path === undefined || path.includes("?")) return path;
  return new URLSearchParams(query).get("redirect") ?? undefined;
}

/**
 * Links reach the app as its own ("tovrin://…"), as addresses of the mobile web site, and as those with
 * which KakaoTalk opens our shared messages ("kakao{key}://kakaolink?url=/{page}?{query}" or
 * "…?{feature}={id}"). All become app links; what nobody knows leads home.
 */
export function createConverter({ webHost, kakaoKey }: Settings) {
  return function convert(url: string): Converted {
    if (url.includes("tovrin://")) return { link: url };

    const sharedPath = sharedPathOf(url);
    const [, sharedFeature = "", id] = /^\/(\w+)\/(\d+)$/.exec(sharedPath ?? "") ?? [];
    if (sharedFeatures.includes(sharedFeature)) return { link: `tovrin://${sharedFeature}/${id}` };

    const [address = "", first, second] = (sharedPath ? `?${sharedPath}` : url).split("?");
    if (first === undefined) return { link: "tovrin://main" };

    const isWeb = address.includes(webHost);
    const page = isWeb ? (address.split(`${webHost}/`)[1] ?? "") : first;
    const query = new URLSearchParams(isWeb ? first : second);
    const refCode = new URLSearchParams(second).get("ref_code") ?? undefined;

    const path = linkOfPage(page, query);
    if (path !== undefined) return { link: `tovrin://${path}`, refCode };

    if (address.includes(`kakao${kakaoKey}`)) {
      const [feature = "", value = ""] = first.split("=");
      const isKnown = sharedFeatures.includes(feature);
      return { link: isKnown ? `tovrin://${feature}/${value}` : `tovrin:${first}`, refCode };
    }
    return { link: "tovrin://main", refCode };
  };
}
