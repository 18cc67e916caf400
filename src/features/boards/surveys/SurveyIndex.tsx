/*
 * Loads the survey named by the route and shows its form once the data is there. Until then
 * nothing is rendered, a failed first load is handed to useLeaveOnFailure with its message, and a
 * survey without questions gets a notice.
 */
import { useQuery } from "@tanstack/react-query";

import { messageOf } from "@/core/api/client";
import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { useLeaveOnFailure } from "@/core/navigation/useLeaveOnFailure";
import { ListNotice } from "@/ui/lists/ListNotice";

import { surveyQuery } from "./queries";
import { SurveyForm } from "./SurveyForm";

export default function SurveyIndex({ route }: RootScreenProps<"SurveyIndex">) {
  const { data: survey, isLoadingError, error } = useQuery(surveyQuery(route.params?.pg_idx));
  useLeaveOnFailure(isLoadingError, messageOf(error));

  if (!survey) return null;
  if (survey.qaList.length === 0)
    return <ListNotice kind="empty">등록된 설문이 없습니다.</ListNotice>;
  return <SurveyForm survey={survey} />;
}
