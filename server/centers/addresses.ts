import { all, one } from "../store.ts";
import { distanceFrom, type Position } from "./places.ts";

interface Place extends Position {
  sido: string;
  gugun: string;
  dong: string;
}

/** The quarter whose middle is nearest; none abroad. */
export const placeAt = (position: Position) =>
  one<Place>`
    select *, ${distanceFrom(position)} as km from regions where km < 50 order by km limit 1`;

/** The quarters of the district that an address names. Regions may be written out: "강원특별자치도". */
function quartersOf(address: string): Place[] {
  const [region = "", district = ""] = address.trim().split(/\s+/);
  return all<Place>`
    select * from regions
    where instr(${region}, sido) = 1 and (gugun = ${district} or sido = '세종') order by id`;
}

/** The quarter that an address names, else the one of its district that is nearest to `near`. */
export function placeOf(address: string, near?: Position): Place | undefined {
  const quarters = quartersOf(address);
  const words = address.split(/\s+/);
  const away = ({ latitude, longitude }: Position) =>
    near ? Math.hypot(latitude - near.latitude, longitude - near.longitude) : 0;
  return (
    quarters.find(({ dong }) => words.includes(dong)) ??
    quarters.toSorted((first, second) => away(first) - away(second))[0]
  );
}

/** Exact for the address of a center, else the middle of a quarter. */
export const positionOf = (address: string): Position | undefined =>
  one<Position>`select * from centers where addr1 = ${address} and addr1 <> ''` ?? placeOf(address);

/** Addresses that hold all the words. Houses are not known, so a typed number is taken to exist. */
export function findAddresses(keyword: string): string[] {
  const words = keyword.split(/\s+/).filter(Boolean);
  const number = words.find((word) => /^\d{1,5}(-\d{1,4})?$/.test(word));
  const names = words.filter((word) => word !== number);
  if (names.length === 0) return [];

  const streets = all<{ addr1: string }>`select addr1 from centers where addr1 <> '' order by id`;
  const known = [
    ...streets.map(({ addr1 }) => (number ? addr1.replace(/ [\d-]+$/, "") : addr1)),
    ...all<Place>`select * from regions order by id`.map(
      ({ sido, gugun, dong }) => `${sido} ${gugun} ${dong}`,
    ),
  ];
  return [...new Set(known)]
    .filter((address) => names.every((name) => address.includes(name)))
    .slice(0, 30)
    .map((address) => (number ? `${address} ${number}` : address));
}
