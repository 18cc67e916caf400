import { existsSync } from "node:fs";

// Android Studio runs this file without our scripts, which would have read the settings.
if (!process.env.EXPO_NO_DOTENV && existsSync(".env")) process.loadEnvFile(".env");

// Kakao's Android SDK is only in Kakao's own Maven repository: a build without Kakao leaves it out.
const unlinked = process.env.APP_KAKAO_NATIVE_KEY ? [] : ["core", "share", "user"];

export default {
  dependencies: Object.fromEntries(
    unlinked.map((name) => [`@react-native-kakao/${name}`, { platforms: { android: null } }]),
  ),
};
