import { useIsFocused, useNavigation } from "@react-navigation/native";
import { useEffect, useState } from "react";

import { flash } from "@/core/utils/flash";
import { leave } from "@/ui/headers/back";

import type { SummaryPeriod } from "../types";
import { EarlyAccess, NotYetPublished } from "./notices";
import { useBuyEarlyAccess } from "./queries";
import type { DiaryRefusal } from "./refusal";

interface ClosedDiaryProps {
  refusal: DiaryRefusal;
  /** The signed-in member's name. */
  name: string;
  period: SummaryPeriod | undefined;
  memberId: number | undefined;
}

/** Says why a diary can't be read. Every way out but a purchase leaves the screen. */
export function ClosedDiary({ refusal, name, period, memberId }: ClosedDiaryProps) {
  const navigation = useNavigation();
  const purchase = useBuyEarlyAccess(memberId);
  const [isVisible, setVisible] = useState(true);

  function closeModalAndBack() {
    setVisible(false);
    // A purchase can fail while the screen is already sliding out.
    if (navigation.isFocused()) leave(navigation);
  }

  const requestPaid = () => purchase.mutate(undefined, { onError: closeModalAndBack });

  const notice = { isVisible, name, period, close: closeModalAndBack };
  switch (refusal.kind) {
    case "notPublished":
      return <NotYetPublished {...notice} />;
    case "lowAttendance":
      return <EarlyAccess {...notice} attendance={refusal.attendance} requestPaid={requestPaid} />;
    case "denied":
      return <LeaveWithToast message={refusal.message} />;
  }
}

/** Waits while another screen lies on top, so that it is this one that closes. */
function LeaveWithToast({ message }: { message: string }) {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return;
    flash(message);
    leave(navigation);
  }, [isFocused, message, navigation]);
  return null;
}
