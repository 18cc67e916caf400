import { Platform } from "react-native";

import { apiClient } from "@/core/api/client";
import { config } from "@/core/config";

import type { AddressDocuments } from "./types";

const { localHost, restKey } = config.services.kakao;
const isOn = Platform.OS !== "web" && localHost !== "" && !["", "local"].includes(restKey);
const host = isOn ? localHost : `${config.app.host}/address-lookup`;

/** Where an address lies, if that is known. */
export async function locateAddress(address: string) {
  const { documents } = await apiClient.get<AddressDocuments>(
    `${host}/v2/local/search/address.json`,
    // The header replaces the member's token, which must not go to another company.
    { params: { query: address }, headers: { Authorization: `KakaoAK ${restKey}` } },
  );
  const first = documents?.[0];
  return first && { latitude: first.y, longitude: first.x };
}
