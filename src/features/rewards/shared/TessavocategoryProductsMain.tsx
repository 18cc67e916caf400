import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent } from "react";
import { View } from "react-native";

import { classes } from "@/core/styles";
import { onForeground } from "@/core/useForeground";
import { CategoryTitle } from "@/ui/cards/CategoryTitle";

import { requestProducts, useProducts } from "../shop/lists";
import { ProductRow } from "../shop/ProductRow";
import { TesavoBottomModal } from "./TesavoBottomModal";
import { useShopLink } from "./useShopLink";

/** The mission tab's products of the partner shop: all that their full list has loaded. */
export function TessavocategoryProductsMain() {
  const { products, title, isLoading } = useProducts("tessavolist");
  const shop = useShopLink({ guest: "sheet" });
  const isFocused = useIsFocused();

  const load = useEffectEvent(() => {
    if (products.length === 0 && !isLoading) requestProducts("tessavolist");
  });
  useEffect(() => {
    if (!isFocused) return;
    load();
    return onForeground(() => load());
  }, [isFocused]);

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
