import { createContext, use, useEffect, useEffectEvent, useState, type ReactNode } from "react";
import { View } from "react-native";

import { login } from "@/core/session/login";
import { useUser } from "@/core/session/useAuth";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { storage } from "@/platform/storage";
import { Base } from "@/ui/Base";
import { SimpleAcceptModal } from "@/ui/modals/SimpleAcceptModal";

import { WaitingOverlay } from "../WaitingOverlay";
import type { SignUpForm } from "./form";
import { signUp, type SignUpAnswer } from "./queries";
import { toMain } from "./toMain";
import { Welcome } from "./Welcome";

type Send = (form: SignUpForm) => Promise<void>;

const SignUpContext = createContext<Send>(() => Promise.reject(new Error("No sign-up is open.")));

/** Sends the form and signs the new member in. Rejects, and changes nothing, when the server refuses. */
export const useSignUp = () => use(SignUpContext);

async function keep({ couponIssued }: SignUpAnswer) {
  if (couponIssued?.is_qualified) {
    await storage.set("coupon_evt_user", JSON.stringify(couponIssued));
  }
  await storage.remove("ref");
  await storage.remove("ref_code");
  // Left behind by older versions of the app.
  void storage.remove("appleAuthResponse");
}

/** The end of the sign-up, whichever step it was sent from. */
export function SignUp({ close, children }: { close: () => void; children: ReactNode }) {
  const [stage, setStage] = useState<"form" | "sending" | "done" | "left">("form");

  async function send(form: SignUpForm) {
    setStage("sending");
    try {
      const answer = await signUp(form);
      await keep(answer);
      setStage("done");
      login(answer.token).catch(() => flash("가입한 계정으로 로그인해주세요."));
    } catch (error) {
      setStage("form");
      throw error;
    }
  }

  // The new member arrives while the notice is being read: that one closes by its button.
  const isMember = Boolean(useUser());
  const leave = useEffectEvent(close);
  useEffect(() => {
    if (isMember && stage === "form") leave();
  }, [isMember, stage]);

  return (
    <SignUpContext value={send}>
      {children}
      <WaitingOverlay isVisible={stage === "sending"} label="가입 중" />
      <SimpleAcceptModal
        isVisible={stage === "done"}
        accept={{
          text: "확인",
          bgColor: "bg-blue",
          onPress() {
            setStage("left");
            toMain();
          },
        }}
      >
        <View style={classes("align-center gap-30 pt-30")}>
          <Welcome />
          <Base size={30}>가입이 완료되었습니다.</Base>
        </View>
      </SimpleAcceptModal>
    </SignUpContext>
  );
}
