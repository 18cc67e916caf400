/*
 * Answers two GET routes from the address functions in `../addresses.ts`: an HTML page of the
 * addresses that match a keyword, and a JSON lookup that turns an address into coordinates.
 */
import type { ServerResponse } from "node:http";

import type { AddressDocuments } from "../../../src/platform/address/types.ts";
import { sendPage } from "../../http/pages.ts";
import { web } from "../../routes.ts";
import { findAddresses, positionOf } from "../addresses.ts";

/** Stand-ins for the postcode search and the address lookup. */

function sendJson(response: ServerResponse, body: unknown): void {
  response.setHeader("content-type", "application/json; charset=utf-8");
  response.end(JSON.stringify(body));
}

web.get("postcode", ({ query, response }) => {
  const keyword = (query.get("keyword") ?? "").slice(0, 100);
  sendPage(response, new URL("../pages/postcode.html", import.meta.url), {
    keyword,
    addresses: findAddresses(keyword),
  });
});

web.get("address-lookup/v2/local/search/address.json", ({ query, response }) => {
  // An address without a known position gives an empty `documents` list, not an error. In an
  // entry, x is the longitude and y the latitude.
  const position = positionOf(query.get("query") ?? "");
  sendJson(response, {
    documents: position ? [{ x: String(position.longitude), y: String(position.latitude) }] : [],
  } satisfies AddressDocuments);
});
