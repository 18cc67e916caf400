import { join } from "node:path";

export const root = join(import.meta.dirname, "../..");

/** What the scripts make. Nothing in it is needed: what is missing is made again. */
export const local = join(root, ".local");

/** These turn on the browser's stand-ins of outside services. Phone builds never get them. */
export const standInKeys = {
  APP_KAKAO_REST_KEY: "local",
  APP_KAKAO_NATIVE_KEY: "local",
  APP_GOOGLE_WEB_CLIENT_ID: "local",
  APP_NAVER_CLIENT_ID: "local",
  APP_NAVER_SECRET_KEY: "local",
  APP_ONESIGNAL_APP_ID: "local",
};

/**
 * The settings for local use, where the local server plays every host and every outside service.
 * A host named by its path alone is where the page came from.
 */
const defaults = {
  APP_NAME: "토브린",
  APP_ENV: "development",
  APP_DEV_HOST: "/",
  APP_API_DEV_HOST: "/api",
  APP_API_V2_DEV_HOST: "/apiv2",
  LESSON_DEV_API: "/lesson",
  RANKING_DEV_API: "/ranking",
  MISSION_SOCKET_DEV_HOST: "/",
  LESSON_CDN: "/images",
  APP_IMAGE_DEV_HOST: "/images",
  APP_WEB_HOST: "app.tovrin.localhost",
  ...standInKeys,
  API_KEY: "local",
  SHOP_HOST: "/tessavo",
  SHOP_MOBILE_HOST: "/tessavo",
  SHOP_API_KEY: "local",
  DRAW_AD_UNIT_ANDROID: "android/draw-plus",
  DRAW_AD_UNIT_IOS: "ios/draw-plus",
  OPERATOR_EMAIL: "operator@tovrin.app",
  OPERATOR_NICK_NAME: "토브린",
  HAND_OFF_TARGETS: "tovrinshop://login",
  CUSTOMER_CENTER_PHONE: "1600-0000",
  CUSTOMER_CENTER_EMAIL: "help@tovrin.app",

  // Tests start many servers: with compiled code kept, each starts in half the time.
  NODE_COMPILE_CACHE: join(local, "compiled"),

  // Expo's tools: no questions to the network, and no reading of `.env` on their own.
  EXPO_OFFLINE: "1",
  EXPO_NO_TELEMETRY: "1",
  EXPO_NO_DOTENV: "1",
};

for (const [key, value] of Object.entries(defaults)) process.env[key] ??= value;

const bin = join(root, "node_modules/.bin");
const { PATH = "" }: NodeJS.Dict<string> = process.env;
if (!PATH.startsWith(bin)) process.env.PATH = `${bin}:${PATH}`;
