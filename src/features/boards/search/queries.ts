import { apiClientV2, messageOf } from "@/core/api/client";
import { useMutation } from "@/core/mutation";

export const useRegisterKeyword = () =>
  useMutation({
    mutationFn: (keyword: string) => apiClientV2.post("markets/keywords", { keyword }),
    errorMessage: (error) => messageOf(error) || "이미 등록된 키워드입니다",
  });
