import { maintessavoplistAsync } from "@/core/store/slices/maintessavolist";
import { tessavoplistAsync } from "@/core/store/slices/tessavolist";
import { store, useAppSelector } from "@/core/store/store";
import type { TessavoProduct } from "@/core/store/types";
import { mergePages } from "@/ui/lists/paging";
import type { InfiniteList } from "@/ui/lists/useInfiniteList";

/** Today's best products, or those of the mission tab. */
export type ProductListName = "maintessavolist" | "tessavolist";

const requests = {
  maintessavolist: { request: maintessavoplistAsync.request, category: "01" },
  tessavolist: { request: tessavoplistAsync.request, category: "02" },
};

const idOf = (product: TessavoProduct) => product.productSeq;

export function requestProducts(name: ProductListName, page = 1): void {
  const { request, category } = requests[name];
  store.dispatch(request({ size: 10, page, category }));
}

/** Asks again for a list whose first page has failed. */
export function retryProducts(name: ProductListName): void {
  const { page, hasFailed } = store.getState()[name];
  if (hasFailed && page === 0) requestProducts(name);
}

export function useProducts(name: ProductListName) {
  const slice = useAppSelector((state) => state[name]);
  const rows = "tessavolist" in slice ? slice.tessavolist : slice.maintessavolist;
  // A product whose rank changes between two requests comes on both pages.
  return { ...slice, products: mergePages([{ rows }], idOf) };
}

/** Asks for the page after the last that arrived, so that none is skipped. */
function requestNextPage(name: ProductListName): void {
  const { page, isLoading, hasEnded } = store.getState()[name];
  if (!isLoading && !hasEnded) requestProducts(name, page + 1);
}

type List = Pick<InfiniteList<TessavoProduct>, "state" | "next">;

function progressOf({ products, isLoading, hasEnded, hasFailed }: Products): List {
  const hasRows = products.length > 0;
  if (hasEnded) return { state: hasRows ? "filled" : "empty", next: "done" };
  if (hasFailed) return { state: hasRows ? "filled" : "failed", next: "failed" };
  return { state: hasRows ? "filled" : "loading", next: isLoading ? "loading" : "waiting" };
}

type Products = ReturnType<typeof useProducts>;

/** A list of the store, as `PagedList` draws it. */
export function pagedProducts(name: ProductListName, slice: Products) {
  return {
    ...progressOf(slice),
    rows: slice.products,
    error: slice.error,
    idOf,
    pull: () => requestNextPage(name),
    refresh: async () => requestProducts(name),
  };
}
