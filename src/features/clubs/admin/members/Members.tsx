/*
 * Builds the administration's member list, with the join requests, the member count, shortcuts and
 * the search in its header. Pressing a request opens ExamineModal, while for a member editorFor
 * decides which of the two editors opens, if either. A dialog is mounted only once something has
 * been opened, with the pressed item as its subject and the opening's count in its key. Edits of
 * registered members go up through onEdit, whereas the other two dialogs run their own mutations.
 */
import { useQuery } from "@tanstack/react-query";
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { FailedSection } from "@/ui/lists/FailedSection";
import { SLOW_REFRESH } from "@/ui/lists/useRefreshing";
import { ScaleButton } from "@/ui/ScaleButton";

import { Count } from "../../members/Count";
import { useOpening } from "@/ui/modals/useOpening";
import { memberSummaryQuery } from "../../queries";
import { MemberCard } from "../../shared/MemberCard";
import { MemberList } from "../../shared/MemberList";
import { SearchMember } from "../../shared/SearchMember";
import type { Club, ClubJoinRequest, ClubMember } from "../../types";
import { ExamineModal } from "./ExamineModal";
import { MemberEditModal } from "./MemberEditModal";
import { PersonRow } from "./pieces";
import { joinRequestsQuery, type MemberEdit } from "./queries";
import { editorFor } from "./rights";
import { UnauthEditModal } from "./UnauthEditModal";

interface MembersProps {
  club: Club;
  /**
   * Receives what MemberEditModal has collected. The save is not started in this component.
   */
  onEdit: (edit: MemberEdit) => void;
}

/** The administration's first tab: join requests, and the members with their editors. */
export function Members({ club, onEdit }: MembersProps) {
  // Fetched by itself only for managers. For others the query is disabled, which does not count as
  // loading, so without cached data the header gets an empty list and not undefined.
  const requests = useQuery({
    ...joinRequestsQuery(club.id),
    enabled: Boolean(club.my?.isManager),
  });
  // The total has a query of its own, so the header does not depend on how much of the list has
  // been loaded. Refreshing the list fetches it again, together with the requests.
  const summary = useQuery(memberSummaryQuery(club.id));
  // Each dialog has its own opening, so its subject keeps its type: a request for the first, a
  // member for the other two.
  const [examined, examine] = useOpening<ClubJoinRequest>();
  const [registered, editRegistered] = useOpening<ClubMember>();
  const [unregistered, editUnregistered] = useOpening<ClubMember>();

  function edit(member: ClubMember) {
    // The rights of the user, club.my, count as well as the member's own state. When the answer is
    // neither of the names below, the press does nothing.
    const editor = editorFor(member, club.my);
    if (editor === "registered") editRegistered(member);
    if (editor === "unregistered") editUnregistered(member);
  }

  return (
    <>
      <MemberList
        clubId={club.id}
        header={
          <>
            {requests.isLoadingError ? (
              <View style={classes("bg-gray400")}>
                <FailedSection onRetry={() => void requests.refetch()}>
                  가입대기 회원을 불러오지 못했습니다.
                </FailedSection>
              </View>
            ) : (
              <JoinRequests
                requests={requests.isLoading ? undefined : (requests.data ?? [])}
                onPress={examine}
              />
            )}
            <View style={classes("px-30 pt-36 pb-20 gap-24")}>
              <Count label="클럽 회원" value={summary.data?.total} />
              <Actions club_idx={String(club.id)} />
              <SearchMember />
            </View>
          </>
        }
        renderMember={(member) => <MemberCard member={member} onPress={() => edit(member)} />}
        onRefresh={() => Promise.all([requests.refetch(), summary.refetch()])}
        minRefreshTime={SLOW_REFRESH}
      />
      {examined && (
        <ExamineModal key={`request${examined.count}`} club={club} request={examined.subject} />
      )}
      {registered && (
        <MemberEditModal
          key={`registered${registered.count}`}
          club={club}
          member={registered.subject}
          onSave={onEdit}
        />
      )}
      {unregistered && (
        <UnauthEditModal
          key={`unregistered${unregistered.count}`}
          club={club}
          member={unregistered.subject}
        />
      )}
    </>
  );
}

interface JoinRequestsProps {
  /** Nothing while they load. */
  requests: ClubJoinRequest[] | undefined;
  /**
   * Gets the whole request, which becomes the subject of ExamineModal.
   */
  onPress: (request: ClubJoinRequest) => void;
}

function JoinRequests({ requests, onPress }: JoinRequestsProps) {
  // Undefined and an empty list both end here, in a box of the same height, so the header does not
  // jump when the answer is that nobody waits. Only the empty list gets the text. A failed first
  // load does not come this far, as Members shows the retry section instead.
  if (!requests?.length)
    return (
      <View style={classes("h-160 flex-center bg-gray400")}>
        {requests && (
          <Base size={26} color={palette.gray200}>
            가입대기 회원이 없습니다.
          </Base>
        )}
      </View>
    );
  // The count is the length of the list itself, so it matches the rows below it and needs no
  // second query.
  return (
    <View style={classes("p-30 gap-16 bg-gray400")}>
      <Count label="가입대기" value={requests.length} color={palette.blue} />
      {requests.map((request) => (
        <ScaleButton
          key={request.id}
          scale={0.98}
          onPress={() => onPress(request)}
          style={classes(
            "flex-row align-center justify-space-between px-24 py-16 rounded-16 bg-white",
          )}
        >
          <PersonRow member={request} photo={request.picture} />
          <SmallIcon type="arrow-right" size={vw(26)} fill={palette.gray200} />
        </ScaleButton>
      ))}
    </View>
  );
}

function Actions({ club_idx }: { club_idx: string }) {
  // Each key is the button's text as well as its React key, so the labels must differ. The buttons
  // stand in the order written here, and a new entry is enough to add one.
  const actions = {
    신규회원생성: () =>
      navigate(["ClubsNavigation", "UnauthCreate"], { club_idx, redirect: "AdminNavigation" }),
    핸디설정: () => navigate(["ClubsNavigation", "AdminNavigation", "AdminHandi"], { club_idx }),
    기준에버설정: () => navigate(["ClubsNavigation", "AdminNavigation", "AdminAver"], { club_idx }),
  };
  return (
    <View style={classes("flex-row gap-14")}>
      {Object.entries(actions).map(([label, open]) => (
        <ScaleButton
          key={label}
          onPress={open}
          style={classes("flex h-80 flex-center rounded-16 bg-light-sky")}
        >
          <Base size={26} isBold color={palette.blue}>
            {label}
          </Base>
        </ScaleButton>
      ))}
    </View>
  );
}
