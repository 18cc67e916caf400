/**
 * Region names in display order; each call splits a new array.
 */
const regions =
  "전국 서울 경기 인천 대전 광주 대구 부산 울산 강원 충북 충남 전북 전남 경북 경남 제주 세종";

export function locations(): string[] {
  return regions.split(" ");
}
