/*
 * Tests which page the phone's checkout opens, what that page is given and what is reported back.
 * Mock components take the place of the real pages and push their props to `opened` when they
 * render. The mocked config shares the `gateway` object with the tests, so `open` can set another
 * merchant code before each render.
 */
import { createElement } from "react";
import { prerender } from "react-dom/static";
import { beforeEach, expect, it, vi } from "vitest";

import { Checkout } from "./Checkout.native";
import type { CheckoutProps, GatewayResponse } from "./types";

interface Opened {
  page: string;
  uri?: string;
  data?: object;
  callback?: (response: GatewayResponse) => void;
}

/**
 * Vitest moves the vi.mock calls above the imports, so what their factories use must be created in
 * vi.hoisted.
 */
const { gateway, opened, page } = vi.hoisted(() => {
  const opened: Opened[] = [];
  return {
    gateway: { host: "http://local.test/gateway", merchantCode: "" },
    opened,
    // A component that renders nothing and only notes its page name and props.
    page: (page: string) => (props: object) => void opened.push({ page, ...props }),
  };
});

vi.mock("@/core/config", () => ({ config: { services: { gateway } } }));
vi.mock("../webpage/WebPage", () => ({ WebPage: page("stand-in") }));
vi.mock("iamport-react-native", () => ({
  default: { Payment: page("payment"), Certification: page("certification") },
}));

const onResult = vi.fn();
const common = { label: "", loading: null, onResult };
const certification: CheckoutProps = { ...common, service: "certification", request: { pg: "d" } };
/**
 * `buyer_tel` is undefined and `digital` is false to show that the query drops the first but keeps
 * the second.
 */
const payment: CheckoutProps = {
  ...common,
  service: "payment",
  request: {
    pg: "uplus",
    pay_method: "card",
    merchant_uid: 7,
    name: "league",
    amount: 30000,
    buyer_tel: undefined,
    app_scheme: "tovrin",
    digital: false,
  },
};

/**
 * The code is set first because Checkout reads it while rendering. prerender waits for the lazily
 * loaded gateway page, so the last entry then belongs to this render.
 */
async function open(props: CheckoutProps, merchantCode: string) {
  gateway.merchantCode = merchantCode;
  await prerender(createElement(Checkout, props));
  return opened.at(-1);
}

beforeEach(() => void onResult.mockClear());

it("opens the stand-in on a phone without a merchant code", async () => {
  expect((await open(payment, ""))?.uri).toBe(
    "http://local.test/gateway/payment?merchant=&pg=uplus&pay_method=card&merchant_uid=7&name=league&amount=30000&app_scheme=tovrin&digital=false",
  );
});

// A certification's boolean true becomes text and its other fields stay. A payment keeps the
// boolean and gains its order, the number 7 as "7".
it.each([
  [certification, { success: true, imp_uid: "i" }, { success: "true", imp_uid: "i" }],
  [certification, { success: "false", error_msg: "no" }, { success: "false", error_msg: "no" }],
  [payment, { success: true, card: "x" }, { success: true, card: "x", merchant_uid: "7" }],
])("opens the gateway with a merchant code and reports once: %#", async (props, sent, result) => {
  const view = await open(props, "imp1");
  expect(view).toMatchObject({ page: props.service, userCode: "imp1", data: props.request });
  // Equal in content but another object, so whatever the package writes into it doesn't reach the
  // caller's request.
  expect(view?.data).not.toBe(props.request);
  view?.callback?.(sent);
  // The repeated report must be dropped, or the payment would be settled twice.
  view?.callback?.(sent);
  expect(onResult).toHaveBeenCalledExactlyOnceWith(result);
});
