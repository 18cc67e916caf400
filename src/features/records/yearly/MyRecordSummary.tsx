import { Loading } from "@/ui/loading/Loading";

export default function MyRecordSummary() {
  return <Loading />;
}
