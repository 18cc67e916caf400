/*
 * Draws the Google button, whose tap runs the shared provider sign-in with the callbacks given by
 * the screen.
 */
import { GoogleSvg } from "@/ui/icons/socialMarks";
import { SocialButton } from "./SocialButton";
import { useProviderSignIn, type ProviderButtonProps } from "./useProviderSignIn";

export function Google(props: ProviderButtonProps) {
  const signIn = useProviderSignIn("google", props);
  return (
    <SocialButton background="bg-google" label="구글로 로그인" onPress={signIn}>
      <GoogleSvg />
    </SocialButton>
  );
}
