/*
 * Lists the member's registrations and carries out what their cards ask for. Paying takes two
 * steps: an order is created first, and its answer is then taken to the `PaymentOrder` page with
 * the teacher and lesson to show there. The list lies under the `LESSONS` key, so
 * `invalidateLessons` reloads it after a payment.
 */
import { useNavigation } from "@react-navigation/native";
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { FlatList } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { CheckIcon } from "@/ui/icons/CheckIcon";
import { ListNotice } from "@/ui/lists/ListNotice";
import { Touch } from "@/ui/Touch";

import { salePriceOf } from "../labels";
import { useCreateOrder } from "../orders/queries";
import { registrationsQuery } from "../queries";
import { PendingPage } from "../shared/PendingPage";
import type { LessonRegistration } from "../types";
import { useCancelRegist } from "./queries";
import { RegistCard } from "./RegistCard";

/** The member's registrations, each with its next step. */
export default function Regist() {
  const navigation = useNavigation();
  const query = useQuery(registrationsQuery());
  const cancel = useCancelRegist();
  const createOrder = useCreateOrder();
  const [hidesCompleted, setHidesCompleted] = useState(true);

  function onOrderLesson(lesson: LessonRegistration) {
    const { id, teacherName, teacherAvatar, teacherTovrinId, centerName } = lesson;
    const teacher = { name: teacherName, avatar: teacherAvatar, tovrinId: teacherTovrinId };
    // The payment may be sliding in already.
    if (!navigation.isFocused()) return;
    // The price sent is the one the card shows: with a sale price of 40000 on a lesson of 50000 it
    // is 40000, and without a sale price 50000.
    createOrder.mutate(
      {
        name: `레슨 [${teacherName} 강사님] ${centerName}`,
        type: "Lesson",
        price: salePriceOf(lesson) ?? lesson.price,
        registId: id,
      },
      {
        // Given to `mutate` and not to the hook, so it does not run once this page is unmounted: a
        // late answer then opens no payment. `order` is the answer, not what was sent.
        onSuccess: (order) =>
          navigate(["PaymentNavigator", "PaymentOrder"], { order, teacher, lesson }),
      },
    );
  }

  // Tests the data and not the status, so a failed reload leaves the list loaded earlier on the
  // screen.
  if (!query.data) return <PendingPage query={query} />;
  // A registration without a `state` is left out whatever the checkbox says. If the list is empty
  // though some have a state, those must be completed and hidden, which is why the empty notice
  // looks at the unfiltered data.
  return (
    <FlatList
      data={query.data.filter(({ state, isComplete }) => state && !(hidesCompleted && isComplete))}
      // A card's chat dialog is a child of the list, which would take the first tap on "문의하기".
      keyboardShouldPersistTaps="handled"
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => (
        <RegistCard regist={item} onCancelRegist={cancel.mutate} onOrderLesson={onOrderLesson} />
      )}
      ListHeaderComponent={
        <Touch
          role="checkbox"
          aria-checked={hidesCompleted}
          style={classes("flex-row align-center gap-12 px-30 py-20")}
          onPress={() => setHidesCompleted(!hidesCompleted)}
        >
          <CheckIcon
            name="check-circle"
            width={vw(38)}
            height={vw(38)}
            isChecked={hidesCompleted}
            activeColor={palette.green}
            inactiveColor={palette.gray900}
          />
          <Base size={26} isBold>
            완료된 레슨 숨김
          </Base>
        </Touch>
      }
      ListEmptyComponent={
        <ListNotice kind="empty">
          {query.data.some(({ state }) => state)
            ? "완료된 레슨만 있습니다."
            : "신청한 레슨이 없습니다."}
        </ListNotice>
      }
      style={classes("flex bg-sky100")}
      contentContainerStyle={classes("pb-60")}
    />
  );
}
