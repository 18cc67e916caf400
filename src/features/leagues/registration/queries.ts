import { queryOptions } from "@tanstack/react-query";

import { apiClientV2, messageOf, wasAnswered } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { QUERY_KEY, queryClient } from "@/core/query";
import { flash } from "@/core/utils/flash";
import { wait } from "@/core/utils/wait";

import { LOADING_MS } from "../payment/loading";
import type { LeagueRegistForm, LeagueRegistration, LeagueTerms, RegistrationBody } from "../types";

/** Read once for each opening of a screen, and not kept. */
const perVisit = { gcTime: 0, refetchOnWindowFocus: false, refetchOnReconnect: false };

const getCompetitionFormData = async (id: number) =>
  (await apiClientV2.get<LeagueRegistForm>(`/leagues/${id}/forms`)).data;

export const registFormQuery = (id: number) =>
  queryOptions({
    queryKey: ["league-forms", id],
    queryFn: () => getCompetitionFormData(id),
    ...perVisit,
  });

export const termsQuery = (id: number) =>
  queryOptions({
    queryKey: ["league-terms", id],
    queryFn: async () =>
      (await apiClientV2.get<LeagueTerms | null>(`/leagues/${id}/terms`)).data?.contents ?? "",
    ...perVisit,
  });

const getRegister = async (id: number) =>
  (await apiClientV2.get<LeagueRegistration | null>(`/leagues/${id}/register`)).data ?? null;

export const registrationQuery = (id: number) =>
  queryOptions({
    queryKey: QUERY_KEY.LEAGUES(id).REGISTER.ROOT,
    queryFn: () => getRegister(id),
    refetchOnWindowFocus: false,
    refetchOnReconnect: false,
  });

export const useSubmitRegist = (id: number) =>
  useMutation({
    async mutationFn(body: RegistrationBody) {
      const path = `/leagues/${id}/register/`;
      const registration = await getRegister(id).catch(() => null);
      if (registration?.id) await apiClientV2.patch(`${path}${registration.id}`, body);
      else await apiClientV2.post(path, body);
    },
    errorMessage: (error) => messageOf(error) || "오류가 발생했습니다.",
  });

interface Refund {
  leagueOrderId: number;
  leaguePaymentId: number;
  price: number;
}

/** Stays pending while the loading animation plays to its end. */
export const useRefund = (id: number, onAccepted: () => void) =>
  useMutation({
    async mutationFn(refund: Refund) {
      await apiClientV2.post("leagues/refunds", refund);
      void queryClient.invalidateQueries({ queryKey: QUERY_KEY.LEAGUES(id).REGISTER.status });
      queryClient.removeQueries({ queryKey: QUERY_KEY.LEAGUES(id).GROUPS.all });
      onAccepted();
      await wait(LOADING_MS);
    },
    onSuccess: () => flash("환불 신청이 완료되었습니다."),
    onError(error) {
      // Only the answer may be lost: then the member must not go on being shown as paid.
      if (!wasAnswered(error))
        void queryClient.invalidateQueries({ queryKey: QUERY_KEY.LEAGUES(id).ROOT });
    },
  });
