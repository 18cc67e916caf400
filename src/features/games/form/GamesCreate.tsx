/*
 * Opens an empty game form for a club, prefilled with the club's own centre.
 */
import { useQuery } from "@tanstack/react-query";

import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { useMemberGuard } from "@/core/session/useMemberGuard";
import { parseId } from "@/core/wire";
import { clubInfoQuery } from "@/features/clubs/queries";
import { FormSource } from "@/features/meetups/shared/FormSource";

import { ClubGameForm } from "./ClubGameForm";

export default function GamesCreate({ route }: RootScreenProps<"GamesCreate">) {
  const { club_idx, center } = route.params;
  const user = useMemberGuard();
  // The query waits for a user. The 0 only satisfies the key and the request when club_idx cannot
  // be parsed; it is not a club to look up.
  const query = useQuery({ ...clubInfoQuery(parseId(club_idx) ?? 0), enabled: Boolean(user) });

  return (
    <FormSource query={query}>
      {({ center_idx, center_name }) => (
        <ClubGameForm data={{ club_idx, center_idx, center_name }} center={center} />
      )}
    </FormSource>
  );
}
