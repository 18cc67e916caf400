/*
 * Draws the Naver button, whose tap runs the shared provider sign-in with the screen's callbacks.
 */
import { useEffect } from "react";

import { flash } from "@/core/utils/flash";
import { isOn } from "@/platform/signin/settings";

import { NaverSvg } from "@/ui/icons/socialMarks";
import { SocialButton } from "./SocialButton";
import { useProviderSignIn, type ProviderButtonProps } from "./useProviderSignIn";

export function Naver(props: ProviderButtonProps) {
  // Tells once, on mounting, that Naver is not set up; the button is drawn all the same.
  useEffect(() => {
    if (!isOn.naver) flash("설정 정보가 없습니다.");
  }, []);

  const signIn = useProviderSignIn("naver", props);
  return (
    <SocialButton background="bg-naver" label="네이버로 로그인" onPress={signIn}>
      <NaverSvg />
    </SocialButton>
  );
}
