import { createContext, use } from "react";

import type { ChatMember, OpenRoom } from "../types";

/** A row of the drawer, or the sender of a message. */
export type RoomMember = Partial<ChatMember> & { mb_idx?: string };

export interface RoomValue {
  open: OpenRoom;
  /** A member's photo, name or row was pressed. */
  onMember: (member: RoomMember) => void;
}

export const RoomContext = createContext<RoomValue | null>(null);

/** The open room; null until it has loaded. */
export const useOpenRoom = () => use(RoomContext);
