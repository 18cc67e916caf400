import { Loading } from "@/ui/loading/Loading";

export default function PracticesForm() {
  return <Loading />;
}
