import type { ExpoConfig } from "expo/config";
import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withAppDelegate,
  withEntitlementsPlist,
} from "expo/config-plugins";

import packageJson from "./package.json" with { type: "json" };
import paymentAppSchemes from "./src/platform/checkout/paymentAppSchemes.json" with { type: "json" };

/** The keys of the build's environment that enter the app; `.env.example` explains each. */
const keys = [
  "APP_NAME",
  "APP_ENV",
  "APP_HOST",
  "APP_DEV_HOST",
  "APP_API_HOST",
  "APP_API_DEV_HOST",
  "APP_API_V2_HOST",
  "APP_API_V2_DEV_HOST",
  "APP_WEB_HOST",
  "APP_SECOND_WEB_HOST",
  "LESSON_API",
  "LESSON_DEV_API",
  "RANKING_API",
  "RANKING_DEV_API",
  "MISSION_SOCKET_HOST",
  "MISSION_SOCKET_DEV_HOST",
  "LESSON_CDN",
  "APP_IMAGE_HOST",
  "APP_IMAGE_DEV_HOST",
  "APP_KAKAO_REST_KEY",
  "APP_KAKAO_NATIVE_KEY",
  "KAKAO_LOCAL_HOST",
  "POSTCODE_SCRIPT_URL",
  "APP_GOOGLE_WEB_CLIENT_ID",
  "APP_GOOGLE_IOS_CLIENT_ID",
  "APP_NAVER_CLIENT_ID",
  "APP_NAVER_SECRET_KEY",
  "APP_NAVER_CAFE_SHARE_TOKEN",
  "APP_ONESIGNAL_APP_ID",
  "FIREBASE_SIGN_IN",
  "GATEWAY_HOST",
  "GATEWAY_MERCHANT_CODE",
  "GATEWAY_PG_MERCHANT_CODES",
  "GATEWAY_CERTIFICATION_ID",
  "SHOP_HOST",
  "SHOP_MOBILE_HOST",
  "SHOP_API_KEY",
  "DRAW_AD_UNIT_ANDROID",
  "DRAW_AD_UNIT_IOS",
  "API_KEY",
  "APP_STORE_URL",
  "PLAY_STORE_URL",
  "LESSON_APP_STORE_URL",
  "LESSON_PLAY_STORE_URL",
  "RELEASE_HISTORY_HOST",
  "DAILY_EVENT_SHARE_IMAGE",
  "OPERATOR_NICK_NAME",
  "OPERATOR_EMAIL",
  "AD_TEAM_PHONE",
  "CUSTOMER_CENTER_PHONE",
  "CUSTOMER_CENTER_EMAIL",
  "PHONE_LOGIN_URL",
  "HAND_OFF_TARGETS",
] as const;

export type BuildKey = (typeof keys)[number];

const env: Partial<Record<string, string>> = process.env;
const isProduction = env.APP_ENV === "production";

/**
 * Outside services of the phone builds. One without all its settings is left out of the build, and the
 * app says so where the user meets it.
 */
const firebase =
  env.FIREBASE_ANDROID_FILE && env.FIREBASE_IOS_FILE
    ? { android: env.FIREBASE_ANDROID_FILE, ios: env.FIREBASE_IOS_FILE }
    : undefined;
const admob =
  env.ADMOB_ANDROID_APP_ID && env.ADMOB_IOS_APP_ID
    ? { androidAppId: env.ADMOB_ANDROID_APP_ID, iosAppId: env.ADMOB_IOS_APP_ID }
    : undefined;
const hasGateway = Boolean(env.GATEWAY_MERCHANT_CODE);
/** Apple's sign-in and universal links need a signed app, even in the simulator. */
const appleTeamId = env.APPLE_TEAM_ID || undefined;

/** Over-the-air updates replace the app's code: only over TLS, and signed with our key. */
const updates: ExpoConfig["updates"] =
  env.RELEASE_HISTORY_HOST?.startsWith("https://") && env.UPDATES_CERTIFICATE_FILE
    ? {
        url: `${env.RELEASE_HISTORY_HOST}/updates/tovrin`,
        checkAutomatically: "NEVER",
        codeSigningCertificate: env.UPDATES_CERTIFICATE_FILE,
        codeSigningMetadata: { keyid: "main", alg: "rsa-v1_5-sha256" },
      }
    : { enabled: false };

/** The AdMob SDK crashes at launch without an app id, so its automatic start is removed. */
const withoutAdvertisements: ConfigPlugin = (config) =>
  withAndroidManifest(config, (result) => {
    AndroidConfig.Manifest.ensureToolsAvailable(result.modResults);
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(result.modResults);
    const name = "com.google.android.gms.ads.MobileAdsInitProvider";
    const provider = { $: { "android:name": name, "tools:node": "remove" } };
    Object.assign(application, { provider: [provider] });
    return result;
  });

/** Expo adds this entitlement whenever the package is installed. */
const withoutAppleSignIn: ConfigPlugin = (config) =>
  withEntitlementsPlist(config, (result) => {
    delete result.modResults["com.apple.developer.applesignin"];
    return result;
  });

/** Android shows an app only those other apps that it declares: the gateway opens card and bank apps. */
const withPaymentApps: ConfigPlugin = (config) =>
  withAndroidManifest(config, (result) => {
    const intent = paymentAppSchemes.map((scheme) => ({
      action: [{ $: { "android:name": "android.intent.action.VIEW" } }],
      data: [{ $: { "android:scheme": scheme } }],
    }));
    result.modResults.manifest.queries.push({ intent });
    return result;
  });

/** Naver's plugin claims every link of the app's scheme; this limits it to its login callback. */
const withNaverCallbackOnly: ConfigPlugin = (config) =>
  withAppDelegate(config, (result) => {
    result.modResults.contents = result.modResults.contents.replace(
      'if (url.scheme == "tovrin")',
      'if (url.scheme == "tovrin" && url.host?.lowercased() == "thirdpartyloginresult")',
    );
    return result;
  });

const photosPermission = "게시글, 기록, 프로필에 올릴 사진을 고르는 데 사용합니다.";
const trackingPermission = "회원님에게 맞는 광고를 보여 드리는 데 사용합니다.";

const plugins: ExpoConfig["plugins"] = [
  ["expo-splash-screen", { image: "./src/assets/app/splash.png", imageWidth: 160 }],
  [
    "expo-image-picker",
    {
      photosPermission,
      cameraPermission: "게시글, 기록, 프로필에 올릴 사진을 찍는 데 사용합니다.",
      microphonePermission: false,
    },
  ],
  [
    "expo-media-library",
    {
      photosPermission,
      savePhotosPermission: "기록 카드와 사진을 앨범에 저장하는 데 사용합니다.",
      granularPermissions: [],
    },
  ],
  [
    "expo-location",
    {
      locationWhenInUsePermission: "가까운 볼링장과 클럽, 모임을 찾는 데 사용합니다.",
      locationAlwaysPermission: false,
      locationAlwaysAndWhenInUsePermission: false,
      motionUsagePermission: false,
    },
  ],
  ["expo-secure-store", { faceIDPermission: false }],
  ["expo-tracking-transparency", { userTrackingPermission: trackingPermission }],
  "expo-apple-authentication",
  [
    "expo-build-properties",
    {
      // Needed only with Kakao's key: see react-native.config.js.
      android: { extraMavenRepos: env.KAKAO_MAVEN_REPOSITORY ? [env.KAKAO_MAVEN_REPOSITORY] : [] },
      ios: {
        useFrameworks: "static",
        forceStaticLinking: ["App", "Analytics", "Auth", "Database", "Firestore"].map(
          (part) => `RNFB${part}`,
        ),
      },
    },
  ],
];

if (env.APP_NAVER_CLIENT_ID) {
  plugins.push(["@react-native-seoul/naver-login", { urlScheme: "tovrin" }]);
}
if (env.APP_KAKAO_NATIVE_KEY) {
  plugins.push([
    "@react-native-kakao/core",
    {
      nativeAppKey: env.APP_KAKAO_NATIVE_KEY,
      android: { authCodeHandlerActivity: true, forwardKakaoLinkIntentFilterToMainActivity: true },
      ios: { handleKakaoOpenUrl: true },
    },
  ]);
}
if (env.APP_GOOGLE_IOS_CLIENT_ID) {
  const id = env.APP_GOOGLE_IOS_CLIENT_ID.replace(".apps.googleusercontent.com", "");
  plugins.push([
    "@react-native-google-signin/google-signin",
    { iosUrlScheme: `com.googleusercontent.apps.${id}` },
  ]);
}
if (env.APP_ONESIGNAL_APP_ID) {
  plugins.push(["onesignal-expo-plugin", { mode: isProduction ? "production" : "development" }]);
}
if (firebase) plugins.push("@react-native-firebase/app", "@react-native-firebase/auth");
if (admob) plugins.push(["react-native-google-mobile-ads", admob]);

/** Pages of the web site that the app opens itself; its others, such as shared links, stay there. */
const webHosts = env.APP_WEB_HOST ? [env.APP_WEB_HOST, `dev-${env.APP_WEB_HOST}`] : [];
const webPaths = ["/board", "/center", "/chat", "/club", "/member"];

const config: ExpoConfig = {
  name: "토브린",
  slug: "tovrin",
  scheme: "tovrin",
  version: packageJson.version,
  runtimeVersion: { policy: "appVersion" },
  orientation: "portrait",
  userInterfaceStyle: "light",
  icon: "./src/assets/app/icon.png",
  platforms: ["ios", "android", "web"],
  ios: {
    bundleIdentifier: "kr.tovrin.app",
    supportsTablet: false,
    appleTeamId,
    usesAppleSignIn: appleTeamId !== undefined,
    associatedDomains:
      appleTeamId && webHosts.length > 0 ? webHosts.map((host) => `applinks:${host}`) : undefined,
    googleServicesFile: firebase?.ios,
    infoPlist: {
      CFBundleDevelopmentRegion: "ko",
      ITSAppUsesNonExemptEncryption: false,
      // Keeps the AdMob SDK from crashing without an app id.
      ...(admob ? {} : { GADIsAdManagerApp: true }),
      ...(hasGateway ? { LSApplicationQueriesSchemes: [...paymentAppSchemes] } : {}),
    },
  },
  android: {
    package: "kr.tovrin.app",
    adaptiveIcon: {
      foregroundImage: "./src/assets/app/foreground.png",
      backgroundColor: "#0047bb",
    },
    googleServicesFile: firebase?.android,
    // The system's own photo chooser needs none of these.
    blockedPermissions: [
      "android.permission.READ_MEDIA_IMAGES",
      "android.permission.READ_MEDIA_VIDEO",
      "android.permission.READ_MEDIA_VISUAL_USER_SELECTED",
    ],
    intentFilters: webHosts.map((host) => ({
      action: "VIEW",
      autoVerify: true,
      category: ["BROWSABLE", "DEFAULT"],
      data: webPaths.map((pathPrefix) => ({ scheme: "https", host, pathPrefix })),
    })),
  },
  web: { bundler: "metro", output: "single", favicon: "./src/assets/app/splash.png" },
  plugins,
  updates,
  experiments: { reactCompiler: true },
  extra: {
    build: Object.fromEntries(keys.map((key) => [key, env[key] ?? ""])),
    hasFirebase: firebase !== undefined,
    hasAppleSignIn: appleTeamId !== undefined,
    hasAdvertisements: admob !== undefined,
  },
};

// These are registered before `plugins`, and so change the native files after them.
const ownPlugins = [withNaverCallbackOnly];
if (!admob) ownPlugins.push(withoutAdvertisements);
if (!appleTeamId) ownPlugins.push(withoutAppleSignIn);
if (hasGateway) ownPlugins.push(withPaymentApps);

export default ownPlugins.reduce((result, plugin) => plugin(result), config);
