/*
 * Keeps an order for member 7 while member 8 is signed in, and checks that asking about it leaves
 * it alone. `verdictOn` throws before any request, so the order is neither announced nor dropped.
 * Once the session is member 7's, `findOpen` must still return it.
 */
import { expect, it, vi } from "vitest";

import { askAboutOpenOrders, findOpen, keepOpen } from "./openOrders";

/**
 * Hoisted because the `vi.mock` factories run before the imports; `auth` is shared so that the
 * test can switch members.
 */
const { get, alert, auth } = vi.hoisted(() => ({
  get: vi.fn(),
  alert: vi.fn(),
  auth: { user: { member_idx: "8" }, isRestoring: false },
}));
// What can't be stored is kept while the app runs.
vi.mock("@/platform/storage", () => ({ storage: {} }));
vi.mock("@/platform/alert", () => ({ alert }));
vi.mock("@/core/store/store", () => ({ store: { getState: () => ({ auth }) } }));
vi.mock("@/core/utils/flash", () => ({ flash: vi.fn() }));
vi.mock("@/core/navigation/navigate", () => ({
  navigationRef: { getCurrentRoute: () => undefined },
}));
vi.mock("../queries", () => ({}));
vi.mock("@/core/api/client", () => ({
  LessonApiClient: { get },
  wasAnswered: () => true,
  messageOf: (error: unknown) => error,
}));

it("asks nothing about an order with another member's login, which would end it", async () => {
  const order = {
    code: "L1",
    name: "레슨 이용권",
    type: "Voucher",
    price: 1,
    choice: "1",
  } as const;
  await keepOpen("7", order);
  get.mockRejectedValue("주문을 찾을 수 없습니다.");
  await askAboutOpenOrders("7").catch(() => undefined);
  expect(alert).not.toHaveBeenCalled();

  auth.user.member_idx = "7";
  // Id, code and price fit the kept order, so it is still payable.
  get.mockResolvedValue({ id: 1, code: "L1", price: 1 });
  expect(await findOpen("7", "1")).toEqual(order);
});
