import { config } from "@/core/config";

/** Android builds without Kakao's key lack its native modules: import its packages only on use. */
export async function startKakao(): Promise<void> {
  const { initializeKakaoSDK } = await import("@react-native-kakao/core");
  await initializeKakaoSDK(config.services.kakao.nativeKey);
}
