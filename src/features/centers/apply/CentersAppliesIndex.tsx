/*
 * Shows a member's applications, and swaps the whole screen for the form while one is open. A form
 * opens from a card, for a center_idx in the route, or for a centre that comes back from the
 * picker, and each way ends in open. Closing the form clears that state and brings the list back.
 */
import { useQuery } from "@tanstack/react-query";
import { useEffect, useEffectEvent, useState } from "react";
import { ScrollView, View } from "react-native";

import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { palette } from "@/core/palette";
import { useMemberGuard } from "@/core/session/useMemberGuard";
import { classes } from "@/core/styles";
import type { Id } from "@/core/wire";
import { Base } from "@/ui/Base";
import { FailedSection } from "@/ui/lists/FailedSection";
import { GoToSearch } from "@/ui/lists/GoToSearch";

import { openCenterPicker, usePickedCenter } from "../shared/centerPicker";
import { ApplyCard } from "./ApplyCard";
import { ApplyForm } from "./ApplyForm";
import { draftOf, newDraft, type Draft } from "./draft";
import { Introduction } from "./Introduction";
import { applicationsQuery, useFetchApplication } from "./queries";

type Props = RootScreenProps<"CentersAppliesIndex">;

/** A member's applications for partnership, and the form of one. */
export default function CentersAppliesIndex(props: Props) {
  return useMemberGuard() ? <Applications {...props} /> : null;
}

/**
 * Names this screen as the one to return to, where usePickedCenter takes up the choice from the
 * route's center.
 */
const pickCenter = () => openCenterPicker({ navigate: "CentersAppliesIndex", noCreate: true });

/**
 * Kept apart from the guard, so that its queries and effects start only once useMemberGuard lets
 * the member in.
 */
function Applications({ route, navigation }: Props) {
  const { center, center_idx, accept = false } = route.params ?? {};
  const {
    data: applications = [],
    isPending,
    isLoadingError,
    refetch,
  } = useQuery(applicationsQuery());
  const fetchApplication = useFetchApplication();
  // The key gives every opening a new form, which uploads of the one before cannot reach.
  const [form, setForm] = useState<{ key: number; draft: Draft }>();

  // Opening another draft over the form with key 1 gives key 2, so React mounts a new form instead
  // of reusing the fields of the old one.
  const open = (draft: Draft) => setForm((before) => ({ key: (before?.key ?? 0) + 1, draft }));

  // Fetches the application and builds the draft from that answer rather than from the row in the
  // list. An empty answer opens nothing.
  function openApplicationFor(id: Id, applied = false) {
    fetchApplication.mutate(id, {
      onSuccess: (application) => application && open(draftOf(application, applied)),
    });
  }

  // Called with the id alone, so applied stays false. The effect event keeps the effect tied to
  // center_idx, and a mere render does not fetch again.
  const onCenterNamed = useEffectEvent(openApplicationFor);
  useEffect(() => {
    if (center_idx) onCenterNamed(center_idx);
  }, [center_idx]);

  usePickedCenter(center, (picked) => {
    const draft = newDraft(picked);
    // Ids are compared as text, since 7 and "7" mean the same centre but are not strictly equal.
    const isKnown = applications.some(
      (own) => String(own.center_idx) === String(picked.center_idx),
    );
    // A centre with an application opens that one instead of a blank draft, and keeps the applied
    // mark of the picked centre.
    if (isKnown) openApplicationFor(picked.center_idx, draft.applied);
    else open(draft);
  });

  // Comes before the check of isPending, so a form does not have to wait for the list.
  if (form) {
    return (
      <ApplyForm
        key={form.key}
        draft={form.draft}
        isAccepted={accept}
        clearAccepted={() => navigation.setParams({ accept: undefined })}
        pickCenter={pickCenter}
        close={() => setForm(undefined)}
      />
    );
  }
  // A failed load is no longer pending, so the search stays usable above the offer to retry.
  if (isPending) return null;
  return (
    <ScrollView contentContainerStyle={classes("px-30 pb-80 gap-24")}>
      <Introduction />
      <GoToSearch text="볼링장 검색" onPress={pickCenter} />
      {applications.map((apply) => (
        <ApplyCard key={apply.auth_idx} apply={apply} edit={() => open(draftOf(apply))} />
      ))}
      {isLoadingError && (
        <FailedSection onRetry={() => void refetch()}>
          신청 내역을 불러오지 못했습니다.
        </FailedSection>
      )}
      {applications.length === 0 && <Guide />}
    </ScrollView>
  );
}

function Guide() {
  return (
    <View style={classes("p-40 gap-12 rounded-20 bg-slate50")}>
      <Base size={28} isBold style={classes("mb-12")}>
        제휴 볼링장 신청 안내
      </Base>
      <Base>1. 볼링장선택</Base>
      <Base>2. 사업자등록번호 입력, 사본첨부</Base>
      <Base>{"3. 내부심사 후  승인"}</Base>
      <Base color={palette.gray200}>(심사 기간 2~3일 소요)</Base>
    </View>
  );
}
