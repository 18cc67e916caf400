/** Field names follow Kakao's message templates. */
export interface KakaoMessage {
  content: {
    title: string;
    description?: string;
    imageUrl: string;
    imageWidth: number;
    imageHeight: number;
    link: KakaoLink;
  };
  buttons: { title: string; link: KakaoLink }[];
}

/** KakaoTalk opens the app with the parameters, and the web address where there is no app. */
export interface KakaoLink {
  androidExecutionParams: KakaoParameter[];
  iosExecutionParams: KakaoParameter[];
  mobileWebUrl: string;
  webUrl: string;
}

export interface KakaoParameter {
  key: string;
  value: string;
}

export interface Share {
  /** The system's share sheet with a local file; false when the phone has none. */
  file(path: string, filename?: string): Promise<boolean>;
  /** Hands a message to KakaoTalk, where the user picks the friends. */
  kakao(message: KakaoMessage): Promise<void>;
}
