/*
 * Shows a club's base-average policy as the header of its member list and opens an editor for the
 * member that is tapped. The period buttons and the slider send a partial change up through
 * onChange to the hook, whose mutation queues it. The hook hands back the saved policy with the
 * pending changes laid over it, and the sentence, the buttons and the slider are drawn from that.
 */
import { Pressable, View } from "react-native";

import { useStackId } from "@/core/navigation/stackIds";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Slider, useSliderValue } from "@/ui/fields/Slider";
import { Loading } from "@/ui/loading/Loading";

import { useOpening } from "@/ui/modals/useOpening";
import { MemberCard } from "../../shared/MemberCard";
import { MemberList } from "../../shared/MemberList";
import type { ClubMember } from "../../types";
import { EditAverModal } from "./editors";
import { PolicyCard, PolicyPanel, PolicyTitle } from "./pieces";
import { type BaseAveragePolicy, useBaseAveragePolicy } from "./queries";
import { getPeriodLabel, PERIODS } from "./rules";

/** The club's base-average policy, above the members with what it gives them. */
export default function AdminAver() {
  const clubId = useStackId("clubId");
  const { policy, change, isSaving } = useBaseAveragePolicy(clubId);
  // The editor sets its start text and opens when it mounts, so edited.count serves as its key: a
  // new count mounts a fresh editor instead of keeping the text typed before.
  const [edited, edit] = useOpening<ClubMember>();

  // There is no policy until the club is loaded with both a period and a game count other than 0.
  // Past this return both can be read without a guard.
  if (!policy)
    return (
      <View style={classes("h-600")}>
        <Loading />
      </View>
    );

  return (
    <>
      <MemberList
        clubId={clubId}
        header={<Policy policy={policy} isSaving={isSaving} onChange={change} />}
        renderMember={(member) => (
          <MemberCard member={member} focusAver onPress={() => edit(member)} />
        )}
      />
      {edited && <EditAverModal key={edited.count} member={edited.subject} />}
    </>
  );
}

interface PolicyProps {
  policy: BaseAveragePolicy;
  isSaving: boolean;
  /**
   * Takes just the field that changed. The hook lays it over a freshly fetched club before
   * posting, so a new game count goes out with the stored period.
   */
  onChange: (change: Partial<BaseAveragePolicy>) => void;
}

function Policy({ policy, isSaving, onChange }: PolicyProps) {
  const period = policy.baseAveragePeriod;
  // The sentence under the title and the count in the card both read games.shown, not the policy,
  // so the two agree with each other.
  const games = useSliderValue(policy.baseAverageGameCount, (baseAverageGameCount) =>
    onChange({ baseAverageGameCount }),
  );

  return (
    <>
      <PolicyTitle>{"우리 클럽의\n기준에버정책을 설정해주세요."}</PolicyTitle>
      <Base isBold color={palette.blue} style={classes("px-40 pb-36 mt-n16 lh-36")}>
        {`${getPeriodLabel(period)} 동안 ${games.shown}게임 이상 기록이 등록되면\n기준에버로 설정합니다.`}
      </Base>
      <PolicyPanel>
        <PolicyCard>
          <View style={classes("flex-row flex-wrap justify-center gap-24 py-8")}>
            {PERIODS.map(({ code, label }) => (
              <PeriodButton
                key={code}
                text={label.replace(" ", "")}
                isChosen={code === period}
                disabled={isSaving}
                onPress={() => onChange({ baseAveragePeriod: code })}
              />
            ))}
          </View>
        </PolicyCard>
        <PolicyCard>
          <Base size={30}>
            최소{" "}
            <Base size={30} isBold color={palette.blue}>
              {games.shown}
            </Base>
            게임이상
          </Base>
          <Slider label="최소 게임 수" min={1} max={40} unit="G" {...games.slider} />
        </PolicyCard>
      </PolicyPanel>
    </>
  );
}

interface PeriodButtonProps {
  text: string;
  isChosen: boolean;
  disabled: boolean;
  onPress: () => void;
}

/**
 * The mark follows the period in the policy, not the press itself, so a change that is refused
 * takes the mark back without any state here.
 */
function PeriodButton({ text, isChosen, disabled, onPress }: PeriodButtonProps) {
  return (
    <Pressable
      role="radio"
      aria-checked={isChosen}
      disabled={disabled}
      style={[
        classes("w-170 h-70 rounded-16 flex-center"),
        classes(isChosen ? "bg-blue" : "border-2 border-gray100"),
      ]}
      onPress={onPress}
    >
      <Base size={26} isBold={isChosen} color={isChosen ? palette.white : palette.black}>
        {text}
      </Base>
    </Pressable>
  );
}
