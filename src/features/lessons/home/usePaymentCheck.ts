/*
 * Looks up the order named by a payment result in the route and moves on to its lesson.
 */
import type { MaterialTopTabScreenProps } from "@react-navigation/material-top-tabs";
import { useIsFocused } from "@react-navigation/native";
import { useEffect } from "react";

import { navigate } from "@/core/navigation/navigate";

import type { LessonTabs } from "../routes";
import { lookUpOrder } from "./queries";

export type HomeProps = MaterialTopTabScreenProps<LessonTabs, "Home">;

/** Opens the status of a lesson that was just paid. A failed lookup is repeated at the next focus. */
export function usePaymentCheck({ navigation, route }: HomeProps): void {
  const isFocused = useIsFocused();
  const { imp_success, success, merchant_uid } = route.params?.paymentResult ?? {};
  // String() makes true and "true" equal, and either flag is enough.
  const paidCode = [imp_success, success].map(String).includes("true") ? merchant_uid : undefined;

  useEffect(() => {
    if (!paidCode || !isFocused) return;
    let isCurrent = true;
    lookUpOrder(paidCode).then(
      (order) => {
        if (!isCurrent) return;
        // Clearing the result empties paidCode, so a later return to this tab does not open the
        // status again.
        navigation.setParams({ paymentResult: null });
        const classRegistId = order?.classRegistId;
        if (classRegistId) navigate(["LessonNavigator", "Status"], { classRegistId });
      },
      () => undefined,
    );
    // An answer arriving after focus is lost is ignored, and the result stays in the route.
    return () => {
      isCurrent = false;
    };
  }, [paidCode, isFocused, navigation]);
}
