/*
 * Opens the meetup form for a new meetup, with the club's own centre and the member's club
 * nickname filled in and no `game_idx`, which is what makes the save register one.
 */
import { useQuery } from "@tanstack/react-query";

import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { useMemberGuard } from "@/core/session/useMemberGuard";
import { parseId } from "@/core/wire";
import { clubInfoQuery } from "@/features/clubs/queries";

import { FormSource } from "../shared/FormSource";
import { MeetupForm } from "./MeetupForm";

export default function MeetupCreate({ route }: RootScreenProps<"MeetupCreate">) {
  const { club_idx, center } = route.params;
  const user = useMemberGuard();
  // Nothing is fetched while the guard gives no user. An id that does not parse becomes 0.
  const query = useQuery({ ...clubInfoQuery(parseId(club_idx) ?? 0), enabled: Boolean(user) });

  return (
    <FormSource query={query}>
      {(club) => (
        <MeetupForm
          center={center}
          data={{
            club_idx,
            game_type: "2",
            title: "",
            center_idx: club.center_idx,
            center_name: club.center_name,
            content: "",
            club_nick_name: club.member?.club_nick_name,
          }}
        />
      )}
    </FormSource>
  );
}
