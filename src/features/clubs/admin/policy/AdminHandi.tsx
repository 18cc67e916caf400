/*
 * Shows a club's handicap policy as the header of its member list and opens an editor for the
 * member that is tapped. The cards share one policy and one change function, and each names its
 * own kind in the changes it sends. The hook folds pending changes into the policy it returns, so
 * a card shows a new value before the server has answered.
 */
import { useStackId } from "@/core/navigation/stackIds";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { SlowLoading } from "@/ui/loading/SlowLoading";

import { useOpening } from "@/ui/modals/useOpening";
import { MemberCard } from "../../shared/MemberCard";
import { MemberList } from "../../shared/MemberList";
import type { ClubMember } from "../../types";
import { EditHandiModal } from "./editors";
import { ClubHandicap, ClubSeniorHandicap } from "./handicapCards";
import { PolicyPanel, PolicyTitle } from "./pieces";
import { useHandicapPolicy } from "./queries";

/** The club's handicap policy, above the members with what it gives them. */
export default function AdminHandi() {
  const clubId = useStackId("clubId");
  const { policy, change, isError, error, refetch } = useHandicapPolicy(clubId);
  const [edited, edit] = useOpening<ClubMember>();

  // The policy is tested before isError, so a failed reload leaves the cards on screen while
  // earlier data is still there. The notice appears just when there is nothing to show.
  if (!policy)
    return isError ? (
      <FailedNotice error={error} onRetry={() => void refetch()} />
    ) : (
      <SlowLoading />
    );

  // Spread into each card, which reads its own switch and limits out of the whole policy.
  const card = { policy, onChange: change };
  return (
    <>
      <MemberList
        clubId={clubId}
        header={
          <>
            <PolicyTitle>{"우리 클럽의\n핸디정책을 설정해주세요."}</PolicyTitle>
            <PolicyPanel>
              <ClubHandicap type="handicapTotal" {...card} />
              <ClubHandicap type="handicapFemale" {...card} />
              <ClubHandicap type="handicapPro" {...card} />
              <ClubHandicap type="handicapDisabledPerson" {...card} />
              <ClubSeniorHandicap {...card} />
            </PolicyPanel>
          </>
        }
        renderMember={(member) => (
          <MemberCard member={member} focusHandi onPress={() => edit(member)} />
        )}
      />
      {edited && <EditHandiModal key={edited.count} member={edited.subject} />}
    </>
  );
}
