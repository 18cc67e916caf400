import { GoogleSvg } from "./marks";
import { signInThrough, type SocialButtonProps } from "./signInThrough";
import { SocialButton } from "./SocialButton";

export function Google(props: SocialButtonProps) {
  const signIn = () => signInThrough("google", props);
  return (
    <SocialButton look="bg-google" label="구글로 로그인" onPress={signIn}>
      <GoogleSvg />
    </SocialButton>
  );
}
