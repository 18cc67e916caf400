/*
 * Shows a product list from the store page by page, with a button back to the top and the sheet
 * that asks for consent to link the shop account. On mount it asks for the first page;
 * `pagedProducts` turns the slice into what `PagedList` draws, and its `pull` asks for the later
 * pages. A tapped row hands its link to `openShop`, which opens the shop or raises the sheet.
 */
import type { FlashListRef } from "@shopify/flash-list";
import { useEffect, useRef } from "react";
import { View } from "react-native";

import type { TessavoProduct } from "@/core/store/types";
import { classes } from "@/core/styles";
import { FloatingActions } from "@/ui/lists/FloatingActions";
import { PagedList } from "@/ui/lists/PagedList";
import { useFloatingFooter } from "@/ui/lists/useScrollActions";

import { TesavoBottomModal } from "../shared/TesavoBottomModal";
import { useShopLink } from "../shared/useShopLink";
import { pagedProducts, type ProductListName, requestProducts, useProducts } from "./lists";
import { ProductRow } from "./ProductRow";

/**
 * A guest's tap opens the product's page without signing in.
 */
export const TodaybestProducts = () => <ProductList name="maintessavolist" guest="page" />;

/**
 * A guest's tap raises the consent sheet and opens no page.
 */
export const TessavoCategoryProducts = () => <ProductList name="tessavolist" guest="sheet" />;

function ProductList({ name, guest }: { name: ProductListName; guest: "page" | "sheet" }) {
  const list = pagedProducts(name, useProducts(name));
  // One link state serves all the rows: while a tap waits for the membership check, a member's tap
  // on another row replaces it.
  const shop = useShopLink({ guest });
  const listRef = useRef<FlashListRef<TessavoProduct>>(null);
  const { footer, onScroll } = useFloatingFooter();
  // Asks for page 1 on every mount, even when the store already holds rows from an earlier visit.
  useEffect(() => requestProducts(name), [name]);

  return (
    <View style={classes("flex bg-slate50")}>
      <View style={classes("flex mx-20 mb-100 rounded-40 overflow-hidden bg-white")}>
        <PagedList
          ref={listRef}
          list={list}
          empty="판매 중인 상품이 없습니다."
          contentContainerStyle={classes("pt-20")}
          onScroll={onScroll}
          renderItem={({ item }) => (
            <View style={classes("px-30 py-15")}>
              <ProductRow product={item} onOpen={shop.openShop} />
            </View>
          )}
        />
      </View>
      <FloatingActions
        shown={footer}
        duration={300}
        onTop={() => listRef.current?.scrollToOffset({ offset: 0, animated: true })}
      />
      <TesavoBottomModal {...shop.sheet} />
    </View>
  );
}
