import type { Id } from "@/core/wire";

import type { RequestedCenter } from "../types";

const longestName = 15;

/** What is wrong with each field of a request. */
export function requestErrors({ center_name, area1, area2 }: Omit<RequestedCenter, "center_idx">) {
  return {
    name: [
      center_name.trim() === "" && "볼링장명을 입력해주세요.",
      center_name.length > longestName && "볼링장명이 15글자보다 많습니다.",
    ].find(Boolean),
    area1: !area1 && "지역을 선택해주세요.",
    area2: !area2 && "상세지역을 선택해주세요.",
  };
}

/** One choice for each district key, named by the first row that has it. */
export const districtChoices = (rows: { area2: Id; gugun: string }[]) =>
  rows
    .map(({ area2, gugun }) => ({ label: gugun, value: String(area2) }))
    .filter(({ value }, index, all) => all.findIndex((one) => one.value === value) === index);
