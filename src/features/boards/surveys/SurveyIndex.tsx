import { useQuery } from "@tanstack/react-query";

import { messageOf } from "@/core/api/client";
import type { RootScreenProps } from "@/core/navigation/rootRoute";

import { surveyQuery } from "./queries";
import { SurveyForm } from "./SurveyForm";
import { useLeaveOnFailure } from "@/core/navigation/useLeaveOnFailure";

export default function SurveyIndex({ route }: RootScreenProps<"SurveyIndex">) {
  const { data: survey, isLoadingError, error } = useQuery(surveyQuery(route.params?.pg_idx));
  useLeaveOnFailure(isLoadingError, messageOf(error));

  return survey?.qaList.length ? <SurveyForm survey={survey} /> : null;
}
