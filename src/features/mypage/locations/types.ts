import type { Neighbourhood } from "@/core/store/types";

/** A result of the residence search. */
export interface ResidenceAddress extends Neighbourhood {
  address: string;
}

export interface UserLocationRequest {
  residence: Partial<Neighbourhood>;
  /** One to three, in the member's order. */
  center: { centerId: number }[];
}
