/*
 * Builds the special pages about recruiting reporters and partner centres, and the one that shows
 * the manual. Pages are stacks of cover, poster and notes, with the modals rendered after them and
 * opened through refs by the buttons. The page of the second recruiting round first waits for the
 * server to confirm that it takes applications; its button then decides between a notice, signing
 * in and the application form.
 */
import { useQuery } from "@tanstack/react-query";
import { useRef, type ReactNode, type Ref } from "react";
import { Pressable, View } from "react-native";
import { Path, Svg } from "react-native-svg";

import { now } from "@/core/clock";
import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { askToSignIn } from "@/core/session/askToSignIn";
import { useUser } from "@/core/session/useAuth";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Logo } from "@/ui/icons/drawings";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import type { SwitchingModalHandle } from "@/ui/modals/types";
import { ShareLogo } from "@/ui/share/logos";
import { ShareModal, type ShareHandle } from "@/ui/share/ShareModal";

import { Art } from "./Art";
import { pages } from "./guides";
import { Cover, Notes, Poster } from "./Poster";
import { recruitingQuery } from "./queries";

/** The looks of a button; `shape` holds its size and colour as classes. */
function Label({ shape, children }: { shape: string; children: string }) {
  // Draws only; pressing is up to a `Pressable` around it. Without one, as at the end of
  // `SpecialPost4`, it is a plain banner.
  return (
    <View style={classes(`flex-center ${shape}`)}>
      <Base size={36} isBold color={palette.white}>
        {children}
      </Base>
    </View>
  );
}

/**
 * Hands the caller's ref on to the modal, so that the page itself holds the handle that opens it.
 */
function ClosedNotice({ ref }: { ref: Ref<SwitchingModalHandle> }) {
  return (
    <AcceptModal
      ref={ref}
      cancelable={false}
      theme={palette.red}
      withLogoMessage="리포터 접수 기간이 종료되었습니다."
    />
  );
}

/**
 * Heads the contents of a modal that brings its own children instead of a `withLogoMessage`.
 */
function NoticeTitle({ children }: { children: ReactNode }) {
  return (
    <View style={classes("align-center gap-16 pt-56")}>
      <Base size={45} isBold>
        {children}
      </Base>
      <View style={classes("w-80 h-8 rounded-4 bg-deep-pink")} />
    </View>
  );
}

/**
 * This page asks neither the clock nor the session: its button leads straight to the closing
 * notice. The star overlaps the label because it is placed absolutely in the `View` around both.
 */
export function SpecialPost2() {
  // Null until the modal is mounted, hence the optional call in the handler.
  const closed = useRef<SwitchingModalHandle>(null);
  return (
    <>
      <Cover
        height={1248}
        panel={["talk", "토브린 리포터\n1기 모집", "우리 동네 볼링 이야기를 들려주세요"]}
      >
        <Pressable
          role="button"
          style={classes("absolute left-0 right-0 bottom-96 align-center")}
          onPress={() => closed.current?.setVisible(true)}
        >
          <View>
            <Label shape="w-474 h-120 rounded-60 bg-red">리포터 지원하기</Label>
            <View style={classes("absolute top-n30 right-40")}>
              <Svg width={vw(90)} height={vw(87)} viewBox="0 0 90 87">
                <Path
                  d="M45 8l11 24 26 3-19 18 5 26-23-13-23 13 5-26L8 35l26-3z"
                  fill={palette.yellow}
                />
              </Svg>
            </View>
          </View>
        </Pressable>
      </Cover>
      <Poster guide={pages.firstReporters} />
      <Notes
        height={530}
        notes={[
          "활동 기간은 여섯 달입니다.",
          "직접 찍은 사진과 직접 쓴 글만 올릴 수 있습니다.",
          "지역을 고르게 나누어 선정합니다.",
          "선정된 분께는 따로 연락드립니다.",
        ]}
      />
      <ClosedNotice ref={closed} />
    </>
  );
}

/**
 * Has no state and nothing to press.
 */
export function SpecialPost4() {
  return (
    <>
      <Poster guide={pages.manual} />
      <Label shape="h-120 bg-blue">오늘도 토브린과 즐볼하세요</Label>
    </>
  );
}

/**
 * The order gives the steps their numbers. The texts serve as React keys as well and must differ.
 * Number and text are drawn side by side as separate elements, so the second line of a step starts
 * under its text and not under its number.
 */
const partnerSteps = [
  "볼링장선택",
  "사업자등록번호 입력,\n사본첨부",
  "내부심사 후 승인\n(2~3일소요)",
];

/**
 * A guest who presses the application button is asked to sign in instead of being sent to the
 * form. The explanation of the steps opens for guests, too.
 */
export function SpecialPost6() {
  const user = useUser();
  const explanation = useRef<SwitchingModalHandle>(null);
  return (
    <>
      <Cover
        height={870}
        color="blue"
        panel={["center", "제휴볼링장을\n모집합니다", "전국의 볼러에게 우리 볼링장을 알리세요"]}
      />
      <Poster guide={pages.partners} />
      <Pressable
        role="button"
        style={classes("h-164 flex-center bg-sky100")}
        onPress={() => (user ? navigate("CentersAppliesIndex") : askToSignIn())}
      >
        <Label shape="w-600 h-116 rounded-58 bg-red">제휴볼링장 신청하기</Label>
      </Pressable>
      <View style={classes("h-57 flex-center bg-sky100")}>
        <Base color={palette.stone700}>사업자등록증 사본을 준비해주세요.</Base>
      </View>
      <Pressable
        role="button"
        style={classes("h-60 align-center bg-sky100")}
        onPress={() => explanation.current?.setVisible(true)}
      >
        <Base size={28} isBold color={palette.blue} style={classes("text-underline")}>
          신청 방법 보기
        </Base>
      </Pressable>

      <AcceptModal ref={explanation} cancelable={false} theme={palette.dark}>
        <NoticeTitle>제휴볼링장 신청안내</NoticeTitle>
        <View style={classes("w-484 h-663 my-24 align-self-center")}>
          <Art scene="phone" size={440} disc={palette["light-sky"]} />
          <View style={classes("absolute right-0 bottom-10 p-30 gap-14 rounded-20 bg-blue")}>
            {partnerSteps.map((step, index) => (
              <View key={step} style={classes("flex-row gap-12")}>
                {[`${index + 1}.`, step].map((text) => (
                  <Base key={text} size={26} isBold color={palette.white} style={classes("lh-38")}>
                    {text}
                  </Base>
                ))}
              </View>
            ))}
          </View>
        </View>
      </AcceptModal>
    </>
  );
}

/**
 * Without an offset this is read in the phone's own time zone. It is the first moment that is too
 * late: a second before midnight is still open, midnight itself is closed. The last day shown in
 * the notes is written out separately and has to be changed along with it.
 */
const CLOSING_TIME = "2021-02-22T00:00:00";

/**
 * The deadline binds only the application button; sharing goes on working after it. The day of the
 * announcement is written both in the notes and in the `applied` modal, so the two must be kept
 * the same.
 */
export function SpecialPost7() {
  const user = useUser();
  // False while the request runs and also when it fails; in both cases the page stays empty.
  const { isSuccess } = useQuery(recruitingQuery());
  const closed = useRef<SwitchingModalHandle>(null);
  const applied = useRef<SwitchingModalHandle>(null);
  const share = useRef<ShareHandle>(null);
  // The server does not say who has applied; an active reporter certainly has.
  const isApplied = user?.is_active === "T";

  // The order of the checks matters. The deadline comes first, so that nobody is asked to sign in
  // for a round that is over. The session comes before `isApplied`, which is false for a guest and
  // would let them through to the form.
  function apply() {
    if (now() >= new Date(CLOSING_TIME)) closed.current?.setVisible(true);
    else if (!user) askToSignIn("로그인 후에 지원 가능합니다.");
    else if (isApplied) applied.current?.setVisible(true);
    else navigate("ReportersApply");
  }

  // Must stay below the hooks, which React needs to run in the same order at every render. Until
  // this passes the modals are not mounted and their refs are null.
  if (!isSuccess) return null;
  return (
    <>
      <Cover
        height={1248}
        color="blue"
        panel={["camera", "토브린 리포터\n2기 모집", "레인 위의 이야기를 함께 전할 분을 찾아요"]}
      >
        <View style={classes("absolute left-0 right-0 bottom-92 flex-row flex-center gap-20")}>
          <Pressable role="button" onPress={apply}>
            <Label shape="w-490 h-110 rounded-55 bg-red">리포터 지원하기</Label>
          </Pressable>
          <Pressable
            role="button"
            aria-label="모집 소식을 카카오톡으로 공유"
            onPress={() => share.current?.shareByKakao()}
          >
            <ShareLogo service="kakao" size={110} />
          </Pressable>
        </View>
      </Cover>
      <Poster guide={pages.secondReporters} />
      <Notes
        height={448}
        notes={[
          "접수 마감 : 2021년 2월 21일(일)",
          "선정 발표 : 2021년 2월 25일(목)",
          "지원서는 한 번만 낼 수 있습니다.",
        ]}
      />

      <ClosedNotice ref={closed} />
      <AcceptModal ref={applied} cancelable={false} theme={palette.red}>
        <View style={classes("absolute top-20 right-20")}>
          <Logo width={vw(80)} />
        </View>
        <NoticeTitle>이미 지원하셨습니다.</NoticeTitle>
        <Base size={28} style={classes("mt-30 lh-42 text-center")}>
          {"토브린 리포터에 지원해 주셔서\n감사합니다."}
        </Base>
        <Base color={palette.blue} style={classes("mt-20 mb-50 text-center")}>
          선정 발표일 : 2021년 2월 25일(목)
        </Base>
      </AcceptModal>
      <ShareModal ref={share} title="#토브린리포터 2기 모집!" redirect="ReportersApply" />
    </>
  );
}
