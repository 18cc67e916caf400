/*
 * Lists the partner shop's products under a title and opens them through the shop-link hook, whose
 * consent sheet is mounted beside the list. Reading, requesting and retrying all name the same
 * list, "tessavolist", and must keep doing so to work on the same products.
 */
import { useIsFocused } from "@react-navigation/native";
import { useEffect } from "react";
import { View } from "react-native";

import { classes } from "@/core/styles";
import { useForeground } from "@/core/useForeground";
import { CategoryTitle } from "@/ui/cards/CategoryTitle";

import { requestProducts, retryProducts, useProducts } from "../shop/lists";
import { ProductRow } from "../shop/ProductRow";
import { TesavoBottomModal } from "./TesavoBottomModal";
import { useShopLink } from "./useShopLink";

/** The mission tab's products of the partner shop: all that their full list has loaded. */
export function TessavocategoryProductsMain() {
  const { products, title } = useProducts("tessavolist");
  const shop = useShopLink({ guest: "sheet" });
  useEffect(() => requestProducts("tessavolist"), []);

  // After a start without a line.
  const isFocused = useIsFocused();
  // The effect also runs when focus is lost, hence the test. Coming back from another app does not
  // change the focus, so the foreground hook below covers that case.
  useEffect(() => {
    if (isFocused) retryProducts("tessavolist");
  }, [isFocused]);
  useForeground(() => retryProducts("tessavolist"));

  return (
    <View>
      <CategoryTitle title={title} root="TessavocategoryProducts" />
      <View style={classes("gap-30")}>
        {products.map((product) => (
          <ProductRow key={product.productSeq} product={product} onOpen={shop.openShop} />
        ))}
      </View>
      <TesavoBottomModal {...shop.sheet} />
    </View>
  );
}
