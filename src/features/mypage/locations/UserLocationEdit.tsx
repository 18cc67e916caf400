/*
 * Lets a member set a residence and up to three centres and saves them together. Each render lays
 * the choices made here over the stored record. Both kinds of choice are made on other screens:
 * the residence comes back as a route parameter, and a centre is put into the slot that was
 * remembered when its picker opened. Saving needs an address, a centre in the first slot and the
 * consent.
 */
import { useRef, useState } from "react";
import { Pressable, ScrollView, View } from "react-native";

import { wasAnswered } from "@/core/api/client";
import { goBackOrHome, navigate } from "@/core/navigation/navigate";
import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { palette } from "@/core/palette";
import { useMemberGuard } from "@/core/session/useMemberGuard";
import type { ActivityCenter } from "@/core/store/types";
import { classes, vw } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { parseId } from "@/core/wire";
import { openCenterPicker, usePickedCenter } from "@/features/centers/shared/centerPicker";
import { Base } from "@/ui/Base";
import { CheckIcon } from "@/ui/icons/CheckIcon";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { SlowLoading } from "@/ui/loading/SlowLoading";
import { useBottomInset } from "@/ui/modals/useBottomInset";
import { ScaleButton } from "@/ui/ScaleButton";

import { useFetchUserLocation, useUpdateUserLocation } from "./queries";
import { SelectButton } from "./SelectButton";

/**
 * These numbers are the keys of `picked` as well as the positions in the stored list. Slot 0 is
 * the required one.
 */
const SLOTS = [0, 1, 2];

/**
 * A centre "한빛" in "잠실동" reads "(잠실동) 한빛". An empty slot gives "", which makes the button show its
 * placeholder.
 */
function centerLabel(center: ActivityCenter | undefined): string {
  if (!center) return "";
  return center.dong ? `(${center.dong}) ${center.centerName}` : center.centerName;
}

/** Where the member lives, and up to three centres where they bowl. */
export default function UserLocationEdit({
  route: { params },
}: RootScreenProps<"UserLocationEdit">) {
  const user = useMemberGuard("로그인 후 이용 가능합니다.");
  const stored = useFetchUserLocation();
  const { updateUserLocation, isPending } = useUpdateUserLocation();
  // Holds just the slots chosen on this screen; the others fall back to the stored centres.
  const [picked, setPicked] = useState<Record<number, ActivityCenter>>({});
  const [hasConsented, setHasConsented] = useState(false);
  // Remembers the slot while the picker is in front. Nothing drawn depends on it, so a ref will
  // do.
  const openSlot = useRef(0);
  const inset = useBottomInset();

  usePickedCenter(params?.center, (center) => {
    const centerId = parseId(center.center_idx);
    // A requested centre has no id yet.
    if (!centerId) return flash("등록된 볼링장만 활동지역으로 설정할 수 있습니다.");
    // Not every kind of picked centre has a `dong`, hence the `in` check. Null becomes undefined
    // to fit the stored type.
    const dong = "dong" in center ? (center.dong ?? undefined) : undefined;
    setPicked({
      ...picked,
      [openSlot.current]: { centerId, centerName: center.center_name, dong },
    });
  });

  // Must stay below the hooks, which have to run in the same order on each render.
  if (!user) return null;
  // A save replaces what is stored, so that must be known.
  if (!stored.isKnown)
    return (
      <View style={classes("flex bg-slate50")}>
        {stored.isLoadingError ? (
          <FailedNotice error={stored.userLocationError} onRetry={() => void stored.refetch()} />
        ) : (
          <SlowLoading />
        )}
      </View>
    );

  // What the member has chosen lies over the stored record, also when that arrives late.
  const residence = params?.residence ?? stored.residence ?? {};
  // Absent parts leave no double blank: "서울" and "송파구" without a `dong` give "서울 송파구". With no
  // parts the result is "", which counts as incomplete.
  const address = [residence.sido, residence.gugun, residence.dong].filter(Boolean).join(" ");
  // With A and B stored and C picked for slot 1, the slots are A, C and undefined.
  const slots = SLOTS.map((slot) => picked[slot] ?? stored.centers?.[slot]);
  // The consent starts unticked whenever the screen is mounted, so a stored record alone does not
  // enable the button.
  const isComplete = address !== "" && slots[0] !== undefined && hasConsented;

  // No picker opens during a save, whose success closes the screen in front.
  function pickResidence() {
    if (!isPending) navigate("SearchKakaoPost");
  }

  function pickCenter(slot: number) {
    if (isPending) return;
    // Set before the picker opens, as the centre that comes back does not say which slot it is
    // for.
    openSlot.current = slot;
    openCenterPicker({ navigate: "UserLocationEdit", noCreate: true });
  }

  function submit() {
    // Takes out the three parts, so other fields of a stored residence are not sent along.
    const { sido, gugun, dong } = residence;
    // Empty slots drop out and the order stays: A, nothing, C is sent as A, C.
    const centers = slots.filter((center) => center !== undefined);
    const center = centers.map(({ centerId }) => ({ centerId: Number(centerId) }));
    updateUserLocation(
      { residence: { sido, gugun, dong }, center },
      {
        onSuccess: goBackOrHome,
        // Without an answer the save may or may not have arrived. Say A is stored and C was picked
        // for slot 2: if the save arrived, the stored list is now A, C, and C would show in slots
        // 1 and 2. Spreading the closed-up array makes `picked` 0: A, 1: C, which agrees with that
        // list.
        onError(error) {
          // They may be stored, without the gap of an empty slot: none must show twice.
          if (!wasAnswered(error)) setPicked({ ...centers });
        },
      },
    );
  }

  return (
    <ScrollView
      style={classes("bg-slate50")}
      contentContainerStyle={[classes("f-1 px-30 pt-30"), { paddingBottom: inset + vw(30) }]}
    >
      <Base size={40} isBold style={classes("lh-58")}>
        {"지역설정을 해주세요.\n나의 지역 맞춤 콘텐츠가 노출됩니다."}
      </Base>

      <View style={classes("mt-60 gap-20")}>
        <Base size={28} isBold>
          거주지역
        </Base>
        <SelectButton
          value={address}
          placeholder="(*필수) 거주지역을 알려주세요."
          label="거주지역"
          onSelect={pickResidence}
        />
      </View>

      <View style={classes("my-56 gap-20")}>
        <Base size={28} isBold>
          주 활동지역(상주, 단골 볼링장) 최대 3개
        </Base>
        {slots.map((center, slot) => (
          <SelectButton
            key={slot}
            value={centerLabel(center)}
            placeholder={
              slot === 0 ? "(*필수) 볼링장을 선택해주세요." : "(선택) 볼링장을 선택해주세요."
            }
            label="활동지역"
            onSelect={() => pickCenter(slot)}
          />
        ))}
      </View>

      <Pressable
        role="checkbox"
        aria-checked={hasConsented}
        style={classes("mt-auto py-30 flex-row align-center gap-12")}
        onPress={() => setHasConsented(!hasConsented)}
      >
        <CheckIcon name="check-circle" isChecked={hasConsented} inactiveColor={palette.gray900} />
        <Base size={26} wordBreak>
          지역정보를 활용한 선택적 마케팅 정보 활용에 동의합니다.
        </Base>
      </Pressable>
      <ScaleButton
        aria-busy={isPending}
        disabled={!isComplete}
        style={classes(`h-100 rounded-100 flex-center ${isComplete ? "bg-blue" : "bg-gray500"}`)}
        onPress={submit}
      >
        <Base size={30} isBold color={palette.white}>
          확인
        </Base>
      </ScaleButton>
    </ScrollView>
  );
}
