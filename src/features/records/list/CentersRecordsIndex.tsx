import { Loading } from "@/ui/loading/Loading";

export default function CentersRecordsIndex() {
  return <Loading />;
}
