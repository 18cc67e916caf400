import { useIsFocused } from "@react-navigation/native";
import { useEffect } from "react";
import { ScrollView, View } from "react-native";

import { classes } from "@/core/styles";
import { CategoryTitle } from "@/ui/cards/CategoryTitle";

import { requestProducts, useProducts } from "../shop/lists";
import { ProductTile } from "../shop/ProductTile";
import { TesavoBottomModal } from "./TesavoBottomModal";
import { useShopLink } from "./useShopLink";

/** The home tab's strip of the partner shop's best products. It brings its own side insets. */
export function TodaybestProductsMain() {
  const { products, title, isLoading } = useProducts("maintessavolist");
  const shop = useShopLink();
  const isFocused = useIsFocused();
  useEffect(() => requestProducts("maintessavolist"), [isFocused]);

  // The title comes with the products: after a failure there would be only the arrow.
  if (!isLoading && !title && products.length === 0) return null;
  return (
    <View>
      <View style={classes("px-30")}>
        <CategoryTitle title={title} root="TodaybestProducts" />
      </View>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        // Keeps what lies below in place while the strip is loaded anew.
        contentContainerStyle={classes(`px-30 gap-20 ${isLoading ? "nh-458" : ""}`)}
      >
        {products.map((product) => (
          <ProductTile key={product.productSeq} product={product} onOpen={shop.openShop} />
        ))}
      </ScrollView>
      <TesavoBottomModal {...shop.sheet} />
    </View>
  );
}
