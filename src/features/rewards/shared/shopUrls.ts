import { config } from "@/core/config";

/** What signs a member in at the partner shop. */
export interface ShopLogin {
  memberIdx: string;
  /** Empty when the shop has given none. */
  key: string;
}

export const BOWLING_MAIN_PAGE = `${config.shop.host}/page/index?tpl=goods%2Fm_bowling_main_page.html`;

export const OFFLINE_COUPON_PAGE = `${config.shop.mobileHost}/mypage/offlinecoupon`;

/** Signs in at the shop and leads on to `target`; without one the address has no `return_url`. */
export function TessavoLoginUrl({ memberIdx, key }: ShopLogin, target?: string): string {
  const { host, apiKey } = config.shop;
  const login = `${host}/api/tovrin/isAccount?mode=Login&userid=${memberIdx}&pcode=${key}&apiKey=${apiKey}`;
  return target === undefined ? login : `${login}&return_url=${encodeURIComponent(target)}`;
}

/** As `TessavoLoginUrl`; without a key it is the page itself, where the member can sign in. */
export const shopUrl = (login: ShopLogin, target?: string): string =>
  login.key ? TessavoLoginUrl(login, target) : target || BOWLING_MAIN_PAGE;
