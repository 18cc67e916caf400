import { useState } from "react";

import type { RoomKey } from "../queries";

type Params = ReactNavigation.RootParamList["ChatsNavigation"];

const idOf = (value?: number | string) => (value === undefined ? undefined : Number(value));

/**
 * Which room the parameters name. Somebody who comes back to this screen for another room has theirs
 * laid over those of the room before: then the one that has changed counts.
 */
export function useRoomKey({ cr_idx, club_idx }: Params): RoomKey {
  const now = { cr_idx: idOf(cr_idx), club_idx: idOf(club_idx) };
  const [last, setLast] = useState<typeof now & { key: RoomKey }>({ ...now, key: now });
  if (now.cr_idx === last.cr_idx && now.club_idx === last.club_idx) return last.key;

  const { cr_idx: room, club_idx: club } = now;
  const key = room !== last.cr_idx && room ? { cr_idx: room } : { club_idx: club };
  setLast({ ...now, key });
  return key;
}
