/*
 * Draws the Apple button, whose tap runs the shared provider sign-in with the callbacks given by
 * the screen.
 */
import { AppleSvg } from "@/ui/icons/socialMarks";
import { SocialButton } from "./SocialButton";
import { useProviderSignIn, type ProviderButtonProps } from "./useProviderSignIn";

export function Apple(props: ProviderButtonProps) {
  const signIn = useProviderSignIn("apple", props);
  return (
    <SocialButton background="bg-apple" label="애플로 로그인" onPress={signIn}>
      <AppleSvg />
    </SocialButton>
  );
}
