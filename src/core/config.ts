import Constants from "expo-constants";
import { Platform } from "react-native";

import type { BuildKey } from "../../app.config";

type BuildEnvironment = Partial<Record<BuildKey, string>>;

/** A browser build may name a host by its path alone ("/api"): it is then where the page came from. */
function resolveHost(host: string): string {
  const isPath = Platform.OS === "web" && host.startsWith("/");
  return isPath ? (location.origin + host).replace(/\/$/, "") : host;
}

export function buildConfig(environment: BuildEnvironment) {
  const isProduction = environment.APP_ENV === "production";
  const key = (name: BuildKey) => environment[name] ?? "";
  const host = (production: BuildKey, development: BuildKey) =>
    resolveHost(key(isProduction ? production : development));

  return {
    app: {
      name: key("APP_NAME"),
      env: key("APP_ENV"),
      host: host("APP_HOST", "APP_DEV_HOST"),
    },
    api: { host: host("APP_API_HOST", "APP_API_DEV_HOST") },
    apiv2: { host: host("APP_API_V2_HOST", "APP_API_V2_DEV_HOST") },
    lessonApi: { host: host("LESSON_API", "LESSON_DEV_API") },
    rankingApi: { host: host("RANKING_API", "RANKING_DEV_API") },
    missionSocket: { host: host("MISSION_SOCKET_HOST", "MISSION_SOCKET_DEV_HOST") },
    links: {
      /** Names, without a scheme: the mobile web site, and a second site that always opens outside. */
      webHost: key("APP_WEB_HOST"),
      secondWebHost: key("APP_SECOND_WEB_HOST"),
    },
    lessonCdn: { host: resolveHost(key("LESSON_CDN")) },
    img: { host: host("APP_IMAGE_HOST", "APP_IMAGE_DEV_HOST") },
    services: {
      kakao: {
        restKey: key("APP_KAKAO_REST_KEY"),
        nativeKey: key("APP_KAKAO_NATIVE_KEY"),
        /** Of the Local API, which tells where an address lies. */
        localHost: key("KAKAO_LOCAL_HOST"),
      },
      postcode: { script: key("POSTCODE_SCRIPT_URL") },
      google: {
        webClientId: key("APP_GOOGLE_WEB_CLIENT_ID"),
        iosClientId: key("APP_GOOGLE_IOS_CLIENT_ID"),
      },
      naver: {
        clientId: key("APP_NAVER_CLIENT_ID"),
        secretKey: key("APP_NAVER_SECRET_KEY"),
        cafeShareToken: key("APP_NAVER_CAFE_SHARE_TOKEN"),
      },
      onesignal: { appId: key("APP_ONESIGNAL_APP_ID") },
      firebase: { signsInAsMember: key("FIREBASE_SIGN_IN") === "member" },
      gateway: {
        /** Host of the stand-in's pages, for browsers and builds without a merchant code. */
        host: resolveHost(key("GATEWAY_HOST") || `${host("APP_HOST", "APP_DEV_HOST")}/gateway`),
        merchantCode: key("GATEWAY_MERCHANT_CODE"),
        /** Of the payment companies that have their own, as a query: "kakao=imp…&paypal=imp…". */
        pgMerchantCodes: key("GATEWAY_PG_MERCHANT_CODES"),
        /** Our id at the company that certifies people by their phone. */
        certificationId: key("GATEWAY_CERTIFICATION_ID"),
      },
    },
    /** The partner shop, Tessavo. */
    shop: {
      host: resolveHost(key("SHOP_HOST")),
      mobileHost: resolveHost(key("SHOP_MOBILE_HOST")),
      apiKey: key("SHOP_API_KEY"),
    },
    /** The rewarded advertisement that gives an extra entry in a draw. */
    drawAdUnit: { android: key("DRAW_AD_UNIT_ANDROID"), ios: key("DRAW_AD_UNIT_IOS") },
    apikey: key("API_KEY"),
    stores: { ios: key("APP_STORE_URL"), android: key("PLAY_STORE_URL") },
    /** Of the app in which teachers manage their lessons. */
    lessonAppStores: { ios: key("LESSON_APP_STORE_URL"), android: key("LESSON_PLAY_STORE_URL") },
    releaseHistory: { host: key("RELEASE_HISTORY_HOST") },
    /** On the image host: the picture of a shared card draw or timer challenge. */
    dailyEventImage: key("DAILY_EVENT_SHARE_IMAGE") || "og.jpg",
    operator: { nickName: key("OPERATOR_NICK_NAME"), email: key("OPERATOR_EMAIL") },
    /** Whom centers call about their push advertisements. */
    adTeamPhone: key("AD_TEAM_PHONE") || key("CUSTOMER_CENTER_PHONE"),
    customerCenter: {
      phone: key("CUSTOMER_CENTER_PHONE"),
      email: key("CUSTOMER_CENTER_EMAIL"),
    },
    /** Sign-up page of an outside simple phone login, opened from the sign-in screen. */
    phoneLoginUrl: key("PHONE_LOGIN_URL"),
    /** Apps that may ask for a member's login: scheme and host of each, with commas between them. */
    handOffTargets: key("HAND_OFF_TARGETS").split(",").filter(Boolean),
  } as const;
}

/** Fixed when the app is built; see `.env.example`. */
export const config = buildConfig((Constants.expoConfig?.extra?.build ?? {}) as BuildEnvironment);

/** "major.minor.patch" */
export const appVersion = Constants.expoConfig?.version ?? "";

export default config;
