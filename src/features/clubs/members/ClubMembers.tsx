/*
 * Shows a club's members to its members, below a summary with the head count, the search field
 * and, for managers, a button for entering someone new. Pressing a card opens that person's page.
 * Pressing its pencil puts the member into `renaming`, which mounts the nickname dialog.
 */
import { useQuery } from "@tanstack/react-query";
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { ScaleButton } from "@/ui/ScaleButton";

import { memberSummaryQuery } from "../queries";
import { MemberCard } from "../shared/MemberCard";
import { MemberList } from "../shared/MemberList";
import { SearchMember } from "../shared/SearchMember";
import type { Club, ClubMember } from "../types";
import { Count } from "./Count";
import { NickNameEditModal } from "./NickNameEditModal";
import { useOpening } from "@/ui/modals/useOpening";

/**
 * The page goes by `userId`, not by the member's `id` in the club. Without a `userId` there is no
 * page to open, and the press does nothing.
 */
function openMemberPage({ userId }: ClubMember) {
  if (userId) navigate("MembersShow", { member_idx: String(userId) });
}

/** What members see on the club's members tab. */
export function ClubMembers({ club }: { club: Club }) {
  // The dialog is keyed by `count`, so a new count mounts it afresh. Its text then starts from the
  // chosen member's nickname and not from what was typed before.
  const [renaming, rename] = useOpening<ClubMember>();
  return (
    <>
      <MemberList
        clubId={club.id}
        header={<ClubMembersSummary club={club} />}
        renderMember={(member) => (
          <MemberCard
            member={member}
            showEditPencil
            onPress={() => openMemberPage(member)}
            onPressPencil={() => rename(member)}
          />
        )}
      />
      {renaming && <NickNameEditModal key={renaming.count} member={renaming.subject} />}
    </>
  );
}

function ClubMembersSummary({ club }: { club: Club }) {
  // The home tab loads it.
  const summary = useQuery({ ...memberSummaryQuery(club.id), enabled: false }).data;
  // With `enabled: false` the query reads the cache without fetching on its own. Until the cache
  // is filled `summary` is undefined, and `Count` shows its label alone.
  return (
    <View style={classes("px-30 py-20 gap-16")}>
      <View style={classes("flex-row align-center h-64 gap-24")}>
        <Count label="클럽 회원" value={summary?.total} />
        {club.openAge && <Count label="평균연령" value={club.age.average} unit="세" />}
        {club.my?.isManager && <CreateMemberButton club={club} />}
      </View>
      <SearchMember />
    </View>
  );
}

function CreateMemberButton({ club }: { club: Club }) {
  // `as const` keeps `redirect` the literal "Show"; without it the type would widen to string.
  const params = { club_idx: String(club.id), redirect: "Show" } as const;
  return (
    <ScaleButton
      hitSlop={vw(12)}
      onPress={() => navigate(["ClubsNavigation", "UnauthCreate"], params)}
      style={classes("ml-auto flex-row align-center h-64 gap-8")}
    >
      <SmallIcon type="plus" size={vw(22)} fill={palette.blue} />
      <Base size={26} isBold color={palette.blue}>
        신규회원생성
      </Base>
    </ScaleButton>
  );
}
