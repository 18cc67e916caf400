import type { PickerItem } from "@/ui/fields/SelectField";

import type { Center } from "../types";

/** The texts of the edit form, under the names of its request. */
export function valuesOf(center: Center) {
  const [tel_1 = "", tel_2 = "", tel_3 = ""] = center.tel.split("-");
  return {
    center_idx: center.center_idx,
    center_name: center.center_name,
    tel_1,
    tel_2,
    tel_3,
    open_time: center.open_time,
    charge: center.charge,
    rental: center.rental,
    addr1: center.full_addr1,
    addr2: center.full_addr2,
    latitude: center.latitude,
    longitude: center.longitude,
    lane_cnt: center.lane_cnt,
    lane_type: center.lane_type,
    pinsetter: center.pinsetter,
    center_type: center.center_type,
  };
}

export type CenterValues = ReturnType<typeof valuesOf>;

/** The parts of a phone number and those of a place: each group is changed as a whole. */
export const joinedFields: (keyof CenterValues)[][] = [
  ["tel_1", "tel_2", "tel_3"],
  ["addr1", "addr2", "latitude", "longitude"],
];

export const telRules = (shortest: number) => ({
  required: "전화번호를 입력해주세요.",
  minLength: { value: shortest, message: `전화번호가 ${shortest}글자보다 적습니다.` },
});

export const areaCodes = "02 031 032 033 041 042 043 044 051 052 053 054 055 061 062 063 064".split(
  " ",
);

/** The first value of each stands for no information. */
export const facilities = [
  {
    name: "lane_cnt",
    label: "레인수",
    icon: "lanes",
    values: Array.from({ length: 51 }, (_, count) => String(count)),
  },
  {
    name: "lane_type",
    label: "레인타입",
    icon: "lane-type",
    values: ["", "합성", "우드", "우드/합성"],
  },
  {
    name: "pinsetter",
    label: "핀세터",
    icon: "pinsetter",
    values: ["", "AMF", "Brunswick", "아리랑", "양지", "유미컴", "코보엠", "DACOS", "VIA"],
  },
  {
    name: "center_type",
    label: "시설타입",
    icon: "center-type",
    values: ["", "일반", "락", "일반/락"],
  },
] as const;

/** A stored value that is not on offer is listed too, or its picker would look empty. */
export function choicesOf(values: readonly string[], held: string): PickerItem<string>[] {
  const all = held === "" || values.includes(held) ? values : [...values, held];
  return all.map((value) => ({ value, label: value === "" || value === "0" ? "정보없음" : value }));
}
