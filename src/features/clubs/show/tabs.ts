/*
 * Defines the tabs of the club screen in the order in which `Show` draws them.
 */
import type { ComponentType } from "react";

import { Boards } from "../boards/Boards";
import { Games } from "../games/Games";
import { ClubHomeTab } from "../home/ClubHomeTab";
import { MembersTab } from "../members/MembersTab";
import { Records } from "../records/Records";
import type { Club } from "../types";

interface ClubTab {
  /**
   * The route name. `ClubTabBar` compares with "Games" and "Members" as plain text, so a new name
   * has to be entered there too.
   */
  name: string;
  /**
   * The text on the tab; changing it does not affect navigation.
   */
  label: string;
  Page: ComponentType<{ club: Club }>;
}

/** Everybody gets all five: each page decides what somebody outside the club sees. */
export const clubTabs: ClubTab[] = [
  { name: "Home", label: "홈", Page: ClubHomeTab },
  { name: "Games", label: "모임", Page: Games },
  { name: "Records", label: "기록", Page: Records },
  { name: "Boards", label: "게시판", Page: Boards },
  { name: "Members", label: "클럽원", Page: MembersTab },
];
