/*
 * Takes a saved registration to payment through a sheet that slides up over the current screen. A
 * store flag and the screen's focus together switch on three reads: the registration, the payment
 * methods and the competition. Pressing the button turns the price and the number of groups into
 * an order; once that has an id, the sheet closes and the loaded data travels on to the payment
 * screen. If the order fails, the registration and the competition are read again, so the next
 * attempt is priced from fresh data.
 */
import { useIsFocused } from "@react-navigation/native";
import { useQuery } from "@tanstack/react-query";
import { useEffect } from "react";
import { View } from "react-native";

import { messageOf } from "@/core/api/client";
import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { modalHide } from "@/core/store/slices/leagueRegistConfirmModal";
import { useAppDispatch, useAppSelector } from "@/core/store/store";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { Base } from "@/ui/Base";
import { PillButton } from "@/ui/modals/PillButton";
import { SheetBox } from "@/ui/modals/SheetBox";
import { SlideUpModal } from "@/ui/modals/SlideUpModal";

import { leagueQuery, paymentMethodsQuery, useCreateOrder } from "../queries";
import { Card, Fact } from "./cards";
import { registrationQuery } from "./queries";

/** Shows the registration as the server holds it, and orders its fee. */
export function RegistConfirmModal({ competitionId }: { competitionId: number }) {
  const isWanted = useAppSelector((state) => state.leagueRegistConfirmModal.modalVisible);
  // The flag is shared with the form of any other competition that lies below.
  const enabled = useIsFocused() && isWanted;
  const dispatch = useAppDispatch();
  const registration = useQuery({ ...registrationQuery(competitionId), enabled });
  const methods = useQuery({ ...paymentMethodsQuery(), enabled });
  // These overrides follow the spread, so they win over what leagueQuery sets: regaining focus or
  // the network does not change the price under an open sheet.
  const { data: league, ...read } = useQuery({
    ...leagueQuery(competitionId),
    enabled,
    refetchOnWindowFocus: false,
    refetchOnReconnect: false,
  });
  const order = useCreateOrder(competitionId);
  const register = registration.data;

  // False while the sheet is off, so an error still held by the query is not announced then. An
  // empty message falls back to the fixed text.
  const failure =
    enabled && read.isError && (messageOf(read.error) || "대회 정보를 불러오는데 실패했습니다.");
  // Depends on the text itself, so further renders with the same failure do not flash it again.
  useEffect(() => {
    if (failure) flash(failure);
  }, [failure]);

  const hide = () => dispatch(modalHide());

  function onOrder() {
    // The button does not wait for the competition, and the registration may be null; a tap
    // without both ends here.
    if (!league || !register) return;
    // The fee is due per group: two groups at a price of 30000 make an order of 60000.
    order.mutate(
      { price: league.price * register.groups.length, leagueMemberId: register.id },
      {
        onSuccess(created) {
          // An answer without an id leaves the sheet open, as there is no order to pay.
          if (!created?.id) return;
          // Clears the shared flag before moving on; left set, it would show the sheet again when
          // this screen regains focus.
          hide();
          navigate(["LeagueNavigation", "Payment"], {
            orderId: created.id,
            league,
            register,
            paymentsMethod: methods.data,
          });
        },
        // The groups or their price may have changed since they were loaded.
        onError() {
          void registration.refetch();
          void read.refetch();
        },
      },
    );
  }

  // Visibility follows `enabled`, not the flag alone: losing focus hides the sheet but leaves the
  // flag as it is.
  return (
    <SlideUpModal
      isVisible={enabled}
      label="접수내역"
      style={classes("justify-flex-end")}
      onClose={hide}
    >
      <View style={classes("mx-30 mb-20")}>
        <Card>
          <Fact label="참가자" size={34} isBold>
            {register?.name}
          </Fact>
          <Fact label="성별">{register?.genderString}</Fact>
          <Fact label="생년월일">{register?.birthString}</Fact>
          <Fact label="휴대폰">{register?.phone}</Fact>
          <Fact label="기준에버">{register?.average}</Fact>
          <Fact label="핸디">{register?.handiString}</Fact>
          {register?.groups.map(({ id, title }, index) => (
            <Fact key={id} label={index === 0 ? "조" : ""} color={palette.blue}>
              {title}
            </Fact>
          ))}
        </Card>
      </View>
      <SheetBox>
        <View style={classes("p-40")}>
          <Base size={40} isBold>
            {"위 접수내역을 확인하시고\n참가비를 결제해주세요."}
          </Base>
          <Base size={30} style={classes("mt-20")}>
            참가비를 결제하시면 최종 참가가 확정됩니다.
          </Base>
          <Base size={30} color={palette.red}>
            참가비 결제후에는 정보변경이 불가합니다.
          </Base>
          <PillButton
            text="참가비 결제하기"
            look="w-380 h-100 mt-30 align-self-center bg-red"
            // Until then the sheet may show the groups of an earlier submission.
            disabled={registration.isFetching || methods.isLoading}
            onPress={onOrder}
          />
        </View>
      </SheetBox>
    </SlideUpModal>
  );
}
