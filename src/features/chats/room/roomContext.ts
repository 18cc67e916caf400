import { createContext, use } from "react";

import type { OpenRoom } from "../queries";
import type { ChatMember } from "../types";

export type RoomMember = Partial<ChatMember> & { mb_idx?: string };

interface RoomValue {
  open: OpenRoom;
  changeMembers: (change: (members: ChatMember[]) => ChatMember[]) => void;
  /** Somebody's photo, name or row was pressed. */
  onMember: (member: RoomMember) => void;
}

export const RoomContext = createContext<RoomValue | null>(null);

/** The room that is open; nothing until it has loaded. */
export const useOpenRoom = () => use(RoomContext);
