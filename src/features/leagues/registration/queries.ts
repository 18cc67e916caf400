import { queryOptions } from "@tanstack/react-query";

import { apiClientV2, wasAnswered } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { messageOfOrder } from "@/core/paymentReports";
import { QUERY_KEY, queryClient } from "@/core/query";
import { flash } from "@/core/utils/flash";
import { wait } from "@/core/utils/wait";

import { LOADING_MS } from "../payment/loading";
import { requireReported } from "../payment/queries";
import type {
  LeagueRefund,
  LeagueRegistForm,
  LeagueRegistration,
  LeagueTerms,
  RegistrationBody,
  RegistrationChange,
} from "../types";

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

/** What the member declares; an earlier registration may hold something else than the form shows. */
export type Declared = Omit<RegistrationBody, "groupIds" | "average">;

interface Submission extends Pick<RegistrationBody, "groupIds" | "average"> {
  declared: Declared;
  /** The part of it that the member has set. */
  changed: Partial<Declared>;
}

export const useSubmitRegist = (id: number) =>
  useMutation({
    async mutationFn({ declared, changed, ...body }: Submission) {
      // A change would alter the price of what is paid already.
      await requireReported(id);
      const path = `/leagues/${id}/register/`;
      const registration = await getRegister(id).catch((error: unknown) => {
        if (wasAnswered(error)) return null;
        throw error;
      });
      if (registration?.id)
        await apiClientV2.patch<unknown, RegistrationChange>(`${path}${registration.id}`, {
          ...body,
          ...changed,
        });
      else await apiClientV2.post<unknown, RegistrationBody>(path, { ...body, ...declared });
    },
    errorMessage: (error) => messageOfOrder(error) || "오류가 발생했습니다.",
  });

/** Stays pending while the loading animation plays to its end. */
export const useRefund = (id: number, onAccepted: () => void) =>
  useMutation({
    async mutationFn(refund: LeagueRefund) {
      await apiClientV2.post<unknown, LeagueRefund>("leagues/refunds", refund);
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
