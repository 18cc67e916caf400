import { apiClientV2, messageOf } from "@/core/api/client";
import { useMutation } from "@/core/mutation";

export const useRegisterKeyword = () =>
  useMutation<unknown, string>({
    mutationFn: (keyword) => apiClientV2.post("markets/keywords", { keyword }),
    already: () => undefined,
    errorMessage: (error) => messageOf(error) || "이미 등록된 키워드입니다",
  });
