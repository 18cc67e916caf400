import { Loading } from "@/ui/loading/Loading";

export default function RecordsIndex() {
  return <Loading />;
}
