/*
 * Chooses between two stacks of the same inquiry screens. A usable id in the route opens the
 * detail screen first, and without one the list comes first.
 */
import { needsParam } from "@/core/navigation/needsParam";
import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { membersOnly } from "@/core/session/membersOnly";
import { parseId } from "@/core/wire";
import { createStack } from "@/ui/createStack";

import { Edit } from "./Edit";
import { Index } from "./Index";
import { Show } from "./Show";
import type { QaRoutes } from "./types";

const index = { screen: Index };
/**
 * Detail and edit take their id and member checks here, while the list screen guards itself.
 */
const show = { screen: needsParam("qa_idx", membersOnly(Show)) };
const edit = { screen: needsParam("qa_idx", membersOnly(Edit)) };

// Two orders, because a link that arrives again leads to the first screen of its stack.
const FromIndex = createStack<QaRoutes>({ screens: { Index: index, Show: show, Edit: edit } });
const FromShow = createStack<QaRoutes>({ screens: { Show: show, Index: index, Edit: edit } });

export default function QaNavigation({ route }: RootScreenProps<"QaNavigation">) {
  // With `qa_idx` "12" the detail stack starts with "12"; an absent or unreadable id leads to the
  // list.
  const id = parseId(route.params?.qa_idx);
  return id === undefined ? <FromIndex /> : <FromShow params={{ qa_idx: String(id) }} />;
}
