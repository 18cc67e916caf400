import type { RootRoutes } from "@/core/navigation/rootRoute";
import { membersOnly } from "@/core/session/membersOnly";
import type { Id } from "@/core/wire";
import type { CenterSummary } from "@/features/centers/types";
import { lazyScreen } from "@/ui/lazyScreen";

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /** Without an id, the signed-in member's own page. */
      MembersShow: { member_idx: Id } | undefined;
      CentersRecordsIndex: { member_idx: Id };
      RecordsIndex: undefined;
      /**
       * "soloRegist": opened to enter a solo contest with the new record. The centre is what the centre
       * picker hands back.
       */
      PracticesCreate: { from?: "soloRegist"; center?: CenterSummary } | undefined;
      PracticesEdit: { pgr_seq: Id; center?: CenterSummary };
      /** Without an id, the signed-in member's own diary. */
      MyRecordSummary: { memberId?: Id } | undefined;
    }
  }
}

const PracticesForm = membersOnly(lazyScreen(() => import("./practice/PracticesForm")));

export const recordsRoutes: RootRoutes<
  | "MembersShow"
  | "CentersRecordsIndex"
  | "RecordsIndex"
  | "PracticesCreate"
  | "PracticesEdit"
  | "MyRecordSummary"
> = {
  MembersShow: { screen: lazyScreen(() => import("./member/Summary")) },
  CentersRecordsIndex: { screen: lazyScreen(() => import("./list/CentersRecordsIndex")) },
  RecordsIndex: { screen: membersOnly(lazyScreen(() => import("./list/RecordsIndex"))) },
  PracticesCreate: { screen: PracticesForm },
  PracticesEdit: { screen: PracticesForm },
  MyRecordSummary: { screen: lazyScreen(() => import("./yearly/MyRecordSummary")) },
};
