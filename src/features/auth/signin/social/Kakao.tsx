import { useForeground } from "@/core/useForeground";
import { KakaoSvg } from "@/ui/icons/socialMarks";
import { SocialButton } from "./SocialButton";
import { useProviderSignIn, type ProviderButtonProps } from "./useProviderSignIn";

interface KakaoProps extends ProviderButtonProps {
  /** Kakao's sign-in leaves the app for a while: the screen waits for it to come back. */
  setLoading: (isLoading: boolean) => void;
}

export function Kakao({ setLoading, ...props }: KakaoProps) {
  const signInAtKakao = useProviderSignIn("kakao", props);
  // Kakao's app never reports back when the user just switches away from it.
  useForeground(() => setLoading(false));

  async function signIn() {
    setLoading(true);
    await signInAtKakao();
    setLoading(false);
  }

  return (
    <SocialButton background="bg-kakao" label="카카오로 로그인" onPress={signIn}>
      <KakaoSvg />
    </SocialButton>
  );
}
