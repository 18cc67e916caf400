/*
 * Chooses what the practice screen shows for its route. A new practice opens the editor at once
 * with blank fields. A stored one is loaded first, and the editor mounts only when its data is
 * there, because the form takes its initial values once.
 */
import { useQuery } from "@tanstack/react-query";

import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { parseId } from "@/core/wire";
import type { CenterSummary } from "@/features/centers/types";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { ListNotice } from "@/ui/lists/ListNotice";
import { SlowLoading } from "@/ui/loading/SlowLoading";

import { fieldsOf, newPractice } from "./form";
import { PracticeEditor } from "./PracticeEditor";
import { practiceQuery } from "./queries";

/** The screen of both routes: a new practice, or a stored one to change. */
export default function PracticesForm(
  screen: RootScreenProps<"PracticesCreate"> | RootScreenProps<"PracticesEdit">,
) {
  const { name, params } = screen.route;
  if (name === "PracticesCreate")
    return <PracticeEditor initial={newPractice()} center={params?.center} from={params?.from} />;

  const pgr_seq = parseId(params.pgr_seq);
  // A missing or unreadable id ends here, before any query is made.
  if (!pgr_seq) return <ListNotice kind="empty">기록을 찾을 수 없습니다.</ListNotice>;
  // The key remounts the editor for another record; without it the form would keep the values of
  // the former one.
  return <StoredPractice key={pgr_seq} pgr_seq={pgr_seq} center={params.center} />;
}

function StoredPractice({ pgr_seq, center }: { pgr_seq: number; center?: CenterSummary }) {
  const { data, isError, error, refetch } = useQuery(practiceQuery(pgr_seq));
  // Data is tested before the error, so a failed refetch doesn't take the open form away.
  if (data) return <PracticeEditor initial={fieldsOf(data)} pgr_seq={pgr_seq} center={center} />;
  // Saving an empty form would overwrite the record.
  if (isError) return <FailedNotice error={error} onRetry={() => void refetch()} />;
  return <SlowLoading />;
}
