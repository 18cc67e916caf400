/*
 * Registers a word for market alerts; if that fails, the error text is the server's message, or a
 * fixed one when that is empty.
 */
import { apiClientV2, messageOf } from "@/core/api/client";
import { useMutation } from "@/core/mutation";

import type { NewKeyword } from "../keywords/types";

export const useRegisterKeyword = () =>
  useMutation<unknown, string>({
    mutationFn: (keyword) => apiClientV2.post<unknown, NewKeyword>("markets/keywords", { keyword }),
    already: () => undefined,
    errorMessage: (error) => messageOf(error) || "이미 등록된 키워드입니다",
  });
