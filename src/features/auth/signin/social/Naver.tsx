import { useEffect } from "react";

import { flash } from "@/core/utils/flash";
import { isOn } from "@/platform/signin/settings";

import { NaverSvg } from "./marks";
import { signInThrough, type SocialButtonProps } from "./signInThrough";
import { SocialButton } from "./SocialButton";

export function Naver(props: SocialButtonProps) {
  useEffect(() => {
    if (!isOn.naver) flash("설정 정보가 없습니다.");
  }, []);

  const signIn = () =>
    signInThrough("naver", { ...props, onFailure: ({ message }) => flash(message) });
  return (
    <SocialButton look="bg-naver" label="네이버로 로그인" onPress={signIn}>
      <NaverSvg />
    </SocialButton>
  );
}
