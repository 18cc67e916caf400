import { View } from "react-native";

import { classes } from "@/core/styles";

import type { RecordType } from "../queries";
import type { MemberClub } from "../records";

interface MyRecordsProps {
  memberId: number | undefined;
  type: RecordType;
  /** With the type "club". */
  club?: MemberClub;
}

export function MyRecords(_props: MyRecordsProps) {
  return <View style={classes("h-600 m-30 rounded-20 bg-slate50")} />;
}
