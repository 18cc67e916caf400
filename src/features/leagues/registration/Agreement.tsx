/*
 * Ends a registration form with a checkbox for the terms, a link to read them and the submit
 * button. Whether the user has agreed is kept in the store, so ticking the box dispatches the
 * opposite value and the new state comes back through the selector. The parent contributes the
 * rest: whether a group is chosen, and what submitting does.
 */
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { updateTermAgree } from "@/core/store/slices/leagueTermAgreeUpdateReducer";
import { useAppDispatch, useAppSelector } from "@/core/store/store";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { AnimatedCheckBox } from "@/ui/loading/AnimatedCheckBox";
import { useBottomInset } from "@/ui/modals/useBottomInset";
import { ScaleButton } from "@/ui/ScaleButton";
import { Touch } from "@/ui/Touch";

import { Arrow, TickBox } from "./marks";

interface AgreementProps {
  /**
   * Needed only for the link, which passes it on to the terms screen.
   */
  competitionId: number;
  hasGroup: boolean;
  /** The plain box and the square button of the detail screen. */
  isSquare?: boolean;
  /**
   * Runs only with the terms agreed to and a group chosen, because the button is disabled
   * otherwise.
   */
  onSubmit: () => void;
}

/** The foot of both forms: the agreement to the terms, and the button that needs it. */
export function Agreement({ competitionId, hasGroup, isSquare, onSubmit }: AgreementProps) {
  // Outlives this component, as unmounting doesn't reset it. The form around it has to withdraw
  // the agreement, which `Regist` does when it is left.
  const agree = useAppSelector((state) => state.leagueTermAgreeUpdateReducer.agree);
  const dispatch = useAppDispatch();
  const inset = useBottomInset();
  // Decides both whether the button reacts and whether it is red or grey, so look and behaviour
  // can't drift apart.
  const isReady = agree && hasGroup;

  return (
    <View style={[classes("mt-auto pt-10 gap-24"), { paddingBottom: inset + vw(30) }]}>
      <View style={classes("flex-row align-center gap-40 pr-20")}>
        <ScaleButton
          role="checkbox"
          aria-checked={agree}
          scale={0.98}
          style={classes("flex h-80 flex-row align-center gap-10")}
          onPress={() => dispatch(updateTermAgree(!agree))}
        >
          {isSquare ? (
            <TickBox checked={agree} />
          ) : (
            <AnimatedCheckBox checked={agree} color={palette.red} />
          )}
          <Base size={28}>개인정보 처리방침 및 이용 약관 동의</Base>
        </ScaleButton>
        <Touch
          aria-label="약관 보기"
          hitSlop={16}
          onPress={() => navigate(["LeagueNavigation", "Terms"], { competitionId })}
        >
          <Arrow size={15} />
        </Touch>
      </View>
      <ScaleButton
        disabled={!isReady}
        scale={0.98}
        style={[
          classes(`h-100 flex-center ${isReady ? "bg-red" : "bg-gray600"}`),
          classes(isSquare ? "mx-n30" : "rounded-100"),
        ]}
        onPress={onSubmit}
      >
        <Base size={32} isBold color={palette.white}>
          참가신청하기
        </Base>
      </ScaleButton>
    </View>
  );
}
