import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { SlowLoading } from "@/ui/loading/SlowLoading";

import { fieldsOf, newPractice } from "./form";
import { PracticeForm } from "./PracticeForm";
import { usePractice } from "./queries";

/** Keeps a practice: a new one, or changes to one that is there. */
export default function PracticesForm(
  screen: RootScreenProps<"PracticesCreate"> | RootScreenProps<"PracticesEdit">,
) {
  const { name, params } = screen.route;
  if (name === "PracticesEdit") return <Edit key={params.pgr_seq} {...params} />;
  return <PracticeForm {...params} initial={newPractice()} />;
}

function Edit({ pgr_seq, center }: RootScreenProps<"PracticesEdit">["route"]["params"]) {
  const { data, isError, error, refetch } = usePractice(pgr_seq);
  if (data) return <PracticeForm initial={fieldsOf(data)} pgr_seq={pgr_seq} center={center} />;
  // An empty form in its place would overwrite the record.
  if (isError) return <FailedNotice error={error} onRetry={() => void refetch()} />;
  return <SlowLoading />;
}
