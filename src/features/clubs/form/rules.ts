import type { PickedCenter } from "@/features/centers/types";

import type { Club } from "../types";

export const LONGEST_NAME = 12;
export const MOST_CATEGORIES = 5;

/** What is entered when a club is founded, and edited in its administration. */
export interface ClubValues {
  clubName: string;
  /** 0 for a centre that was requested. */
  centerId?: number;
  centerName: string;
  /** As the picker handed it back. */
  center?: PickedCenter;
  intro: string;
  /** The chosen ones, in the order of choosing. */
  categories: string[];
  openAge: boolean;
  /** At most one stored path. */
  symbol: string[];
}

export const valuesOf = (club: Club): ClubValues => ({
  clubName: club.clubName,
  // 0 stands for a requested centre only when there is a name with it.
  centerId: club.centerId || club.centerName ? club.centerId : undefined,
  centerName: club.centerName,
  intro: club.intro,
  categories: club.categories,
  openAge: club.openAge,
  symbol: [club.symbol].flat().filter(Boolean).slice(0, 1),
});

export type ClubErrors = Partial<Record<"clubName" | "centerId" | "intro" | "categories", string>>;

function nameError(name: string): string | undefined {
  if (name === "") return "클럽명을 입력해주세요.";
  if (name.length < 2) return "클럽명이 2글자보다 적습니다.";
  return name.length > LONGEST_NAME ? "클럽명이 12글자보다 많습니다." : undefined;
}

function introError(intro: string): string | undefined {
  if (intro === "") return "클럽 소개를 입력해주세요.";
  return intro.length < 2 ? "클럽 소개 값이 2글자보다 적습니다." : undefined;
}

export const basicErrors = (values: ClubValues): ClubErrors => ({
  clubName: nameError(values.clubName),
  centerId: values.centerId === undefined ? "상주 볼링장을 선택해주세요." : undefined,
  intro: introError(values.intro),
});

export const additionalErrors = (values: ClubValues): ClubErrors => ({
  categories: values.categories.length === 0 ? "클럽 구분을 선택해주세요." : undefined,
});

export const clubErrors = (values: ClubValues): ClubErrors => ({
  ...basicErrors(values),
  ...additionalErrors(values),
});

export const hasNone = (errors: ClubErrors) => Object.values(errors).every((error) => !error);

export const centerValues = (center: PickedCenter): Partial<ClubValues> => ({
  center,
  centerId: Number(center.center_idx),
  centerName: center.center_name,
});
