import { createAsyncAction, createReducer, on } from "../actions";
import { gettessavomember } from "../queries";
import type { Membership } from "../types";
import { fetchWorker } from "../workers";
import { logoutAsync } from "./auth";

export const GET_TESSAVO_MEMBER_REQUEST = "tessavomember/GET_TESSAVO_MEMBER_REQUEST";
export const GET_TESSAVO_MEMBER_SUCCESS = "tessavomember/GET_TESSAVO_MEMBER_SUCCESS";
export const GET_TESSAVO_MEMBER_FAILURE = "tessavomember/GET_TESSAVO_MEMBER_FAILURE";

export const getTessavoMemberAsync = createAsyncAction<{ member_idx: string }, Membership>(
  GET_TESSAVO_MEMBER_REQUEST,
  GET_TESSAVO_MEMBER_SUCCESS,
  GET_TESSAVO_MEMBER_FAILURE,
);

interface MembershipState {
  result: boolean;
  key: string;
  /** `result` is the server's answer, and not an assumption. */
  isKnown?: boolean;
}

const initialState: MembershipState = { result: false, key: "" };

/** Whether the member has an account at the partner shop, and the key that signs in there. */
export const tessavomember = createReducer<MembershipState>(
  initialState,
  // While the check runs, nobody is asked to join a shop that they may have joined.
  on(getTessavoMemberAsync.request, () => ({ result: true, key: "" })),
  on(getTessavoMemberAsync.success, (_, { result, data }) => ({
    result,
    key: data?.key ?? "",
    isKnown: true,
  })),
  on(getTessavoMemberAsync.failure, () => initialState),
  on(logoutAsync.request, () => initialState),
);

export const tessavomemberSaga = fetchWorker(getTessavoMemberAsync, gettessavomember);
