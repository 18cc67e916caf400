/*
 * Sends the requests for the member, chats, pins, missions, products and places, and takes the
 * wanted data out of the body it comes in. Nothing is caught here: a rejection passes to the
 * caller, such as loginSaga, which turns it into a failure action. Some answers are put into shape
 * on the way, so that the reducers get a member without null texts, a product list that is never
 * missing, and contest entries already split into pages.
 */
import { type ApiBody, apiClient, apiClientV2 } from "@/core/api/client";
import type { AuthUserAnswer } from "@/core/session/types";
import { toAuthUser } from "@/core/session/user";

import { chunk } from "../utils/lists";
import type { Room } from "./slices/message";
import type { MissionsRequest } from "./slices/missions";
import type { ProductsRequest } from "./slices/products";
import type {
  BluepinInfo,
  Membership,
  MissionInfo,
  MyVoteClubRow,
  ProductPage,
  PushCount,
  UserLocationData,
  SoloEntry,
} from "./types";

// The requests of the sagas. Their answers live in the store, not in the query cache.

export async function getSignedInUser(options?: { untilDecided: boolean }) {
  const path = "member/modify/info";
  const { data } = await apiClient.post<ApiBody<AuthUserAnswer>>(path, undefined, options);
  return toAuthUser(data);
}

/**
 * Unlike the member and the chat list, this answer is not wrapped in `data`, so it goes on whole.
 */
export function getPushCount() {
  return apiClient.post<PushCount>("my/push/cnt");
}

export async function getChatRooms() {
  return (await apiClient.post<ApiBody<Room[]>>("chat/list")).data;
}

export async function getBluepinBalances() {
  return (await apiClientV2.get<BluepinInfo>("/bluepin/balances")).data;
}

export async function getMissions({ type, page = 1, limit = 10 }: MissionsRequest) {
  const path = `/missions?page=${page}&type=${type}&limit=${limit}`;
  const { data } = await apiClientV2.get<MissionInfo[]>(path);
  return data;
}

export async function getMyVoteClubs({ missionId }: { missionId: number }) {
  const { data } = await apiClientV2.get<MyVoteClubRow[]>(`/missions/${missionId}/votes/myclubs`);
  return data;
}

export async function getNewMissions() {
  const { data } = await apiClientV2.get<MissionInfo[]>("/missions/new");
  // Number turns null and false into 0, so those missions stay; 1 and true give 1 and drop out, as
  // does a mission without `joined`.
  return data.filter(({ joined }) => joined !== undefined && Number(joined) < 1);
}

export async function getProducts({ page, size, category }: ProductsRequest): Promise<ProductPage> {
  const path = `/tessavo/item?page=${page}&size=${size}&category=${category}`;
  const { data } = await apiClientV2.get<ProductPage>(path);
  return { data: data.data ?? [], title: data.title ?? "" };
}

const ENTRIES_PER_PAGE = 3;

export async function getMyRecords({ missionId }: { missionId: number }) {
  const { data } = await apiClientV2.get<SoloEntry[]>(`/missions/${missionId}/solo/myrecords`);
  // The last page may be shorter: seven entries become pages of 3, 3 and 1.
  return chunk(data, ENTRIES_PER_PAGE);
}

export async function gettessavomember({ member_idx }: { member_idx: string }) {
  const { data } = await apiClientV2.get<Membership>(`/tessavo/userCheck?memberIdx=${member_idx}`);
  return data;
}

export async function getApiUserLocations() {
  const { data } = await apiClientV2.get<UserLocationData>("members/locations");
  return data;
}
