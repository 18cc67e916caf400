/*
 * Reads the server's settings once per call; a `null` body passes through.
 */
import { apiClientV2 } from "../api/client";
import type { ServerSettings } from "./types";

export async function getServerSettings() {
  return (await apiClientV2.get<ServerSettings | null>("/settings")).data;
}
