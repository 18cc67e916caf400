import { KakaoSvg } from "./marks";
import { signInThrough, type SocialButtonProps } from "./signInThrough";
import { SocialButton } from "./SocialButton";

interface KakaoProps extends SocialButtonProps {
  /** Kakao's sign-in leaves the app for a while: the screen waits for it to come back. */
  setLoading: (isLoading: boolean) => void;
}

export function Kakao({ setLoading, ...props }: KakaoProps) {
  function signIn() {
    setLoading(true);
    return signInThrough("kakao", { ...props, onAsked: () => setLoading(false) });
  }

  return (
    <SocialButton look="bg-kakao" label="카카오로 로그인" onPress={signIn}>
      <KakaoSvg />
    </SocialButton>
  );
}
