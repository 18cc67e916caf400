import { AppleSvg } from "./marks";
import { signInThrough, type SocialButtonProps } from "./signInThrough";
import { SocialButton } from "./SocialButton";

export function Apple(props: SocialButtonProps) {
  const signIn = () => signInThrough("apple", props);
  return (
    <SocialButton look="bg-apple" label="애플로 로그인" onPress={signIn}>
      <AppleSvg />
    </SocialButton>
  );
}
