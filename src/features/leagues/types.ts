import type { Id } from "../../core/wire.ts";
import type { GatewayResponse } from "../../platform/checkout/types.ts";

export interface LeagueTag {
  id: Id;
  title: string;
  /** May be empty. */
  colorBackground?: string | null;
  colorText: string;
}

export interface LeagueHandicap {
  text: string;
  /** Negative for a deduction; for seniors, the most they can get. */
  score: number;
  /** Only for seniors: the age from which it counts. */
  age?: number;
}

/** By kind: "female", "pro", "disabled", "senior". */
export type LeagueHandicaps = Record<string, LeagueHandicap | null | undefined>;

export interface League {
  id: number;
  title: string;
  image: string;
  center: { name: string; address: string };
  tags?: LeagueTag[] | null;
  /** Won, for one group. */
  price: number;
  handicaps?: LeagueHandicaps | null;
  lanePattern?: { name: string; image?: string | null } | null;
  prizes?: { rank: number; title: string }[] | null;
  preRegistStartAt?: string | null;
  preRegistEndAt?: string | null;
}

/** Whether the member organises the competition. */
export type IsAdminAnswer = boolean;

export interface LeagueGroupItem {
  id: number;
  title: string;
  startedAt: string;
  members: { current: number; limit: number };
  message?: string | null;
  isFinal: boolean;
}

export interface LeagueRegisterStatus {
  /** Anything truthy means that the entry fee is paid. */
  payment?: unknown;
  groups: unknown[];
  clubId?: Id | null;
}

/** The competition that a post announces; empty when there is none. */
export interface PostCompetition {
  id?: Id | null;
}

export interface LeagueGroupOption {
  id: Id;
  label: string;
  active: boolean;
  disabled: boolean;
  disabledReason?: string | null;
  ended: boolean;
}

export interface LeagueRegistForm {
  average: number;
  groups?: LeagueGroupOption[] | null;
  groupsAdditional?: LeagueGroupOption[] | null;
}

export interface RegistrationBody {
  groupIds: number[];
  average: number;
  isDisabledPerson: boolean;
  playerType: string;
  preRegistText: string;
}

/** Of what was declared before, it has only what the member has changed. */
export type RegistrationChange = Pick<RegistrationBody, "groupIds" | "average"> &
  Partial<RegistrationBody>;

export interface LeagueRegistration {
  id: number;
  name: string;
  genderString: string;
  birthString: string;
  phone: string;
  average: number;
  handiString: string;
  groups: { id: number; title: string }[];
  /** The entry order, once it is paid. */
  order?: { id: number; leaguePayment?: { id: number; price: number } | null } | null;
}

export interface LeagueTerms {
  /** HTML or plain text. */
  contents?: string | null;
}

export interface EntryFeeOrder {
  price: number;
  leagueMemberId: number;
}

export interface FinalFeeOrder {
  price: number;
  groupMemberId: number;
  final: true;
}

export type LeagueOrderBody = EntryFeeOrder | FinalFeeOrder;

export interface LeagueOrder {
  id?: number;
}

export interface PaymentMethod {
  id: Id;
  pg: string;
  method: string;
  name: string;
}

/** How a checkout has ended. */
export interface PaymentReport {
  paymentLog: GatewayResponse;
  method: string;
  /** For the fee of the final. */
  final?: true;
}

/** Of the whole entry fee. */
export interface LeagueRefund {
  leagueOrderId: number;
  leaguePaymentId: number;
  price: number;
}

/** What the route "Payment" is opened with. */
export interface PaymentParams {
  orderId: number;
  league: Pick<League, "id" | "title" | "price"> & { center: { name: string } };
  register: { groups: { id?: number; title: string }[] };
  paymentsMethod?: PaymentMethod[];
  final?: boolean;
}

/** Where the push advertisement of a competition post stands. */
export interface PushAdRequest {
  /** Absent while nobody has applied. */
  id?: Id | null;
  progress?: "request" | "wait" | "complete" | null;
  center: { isAuth: boolean; isManager: boolean; name: string };
}

export interface PushAdApplication {
  type: "league";
  postId: Id;
  title: string;
  content: string;
  /** Days, "YYYY-MM-DD", and the distance in kilometres. */
  additional: { sendAt: string; registAt: string; startAt: string; range: number };
}

/** HTML or plain text. */
export type PushTermsText = string;

export interface PushRangeOption {
  /** In kilometres. */
  distance: number;
  price: number;
}

/** What the application for a push advertisement and its terms are opened with. */
export interface PushApplyParams {
  center: {
    center_idx: Id;
    center_name: string;
    full_addr1?: string | null;
    full_addr2?: string | null;
  };
  title: string;
  postId: Id;
  /** When the terms were last agreed to. */
  termsDate?: string;
}
