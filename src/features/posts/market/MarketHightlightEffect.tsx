/*
 * Runs three dialogs from one `step` and one route parameter. A new post starts with the offer,
 * which leads to the purchase and then to the confirmation; coming back from the pin shop opens
 * the purchase directly. All three share the price query.
 */
import { useNavigation, useRoute } from "@react-navigation/native";
import type { NavigationProp, RouteProp } from "@react-navigation/native";
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";

import type { Id } from "@/core/wire";

import { BuyHighlight } from "./BuyHighlight";
import { highlightPriceQuery } from "./queries";
import { SuccessHighlight } from "./SuccessHighlight";
import { SuggestHighlight } from "./SuggestHighlight";

/** The pin shop says with this parameter of the post screen that it has returned. */
type Host = Record<"Show", { navigate?: string } | undefined>;

interface MarketHightlightEffectProps {
  /** The post was written just now. */
  isNew?: boolean;
  postId: Id;
}

/** Sells the author of an offer a highlighted title: the offer, the purchase, the confirmation. */
export function MarketHightlightEffect({ isNew = false, postId }: MarketHightlightEffectProps) {
  const navigation = useNavigation<NavigationProp<Host>>();
  const isBackFromShop = useRoute<RouteProp<Host>>().params?.navigate === "PointShop";
  const [step, setStep] = useState<"offer" | "purchase" | "success" | "closed">("offer");

  // The offer also waits for the price, so a failed fetch means no offer at all.
  const isOffering = isNew && step === "offer" && !isBackFromShop;
  const isBuying = step === "purchase" || isBackFromShop;
  // Posts that offer and sell nothing never ask for the price. Once fetched it stays available
  // while the query is disabled, so the confirmation can still show it.
  const price = useQuery({ ...highlightPriceQuery(), enabled: isOffering || isBuying });

  function close() {
    setStep("closed");
    // Without this the parameter would keep `isBuying` true and the sheet open, whatever the step
    // says.
    if (isBackFromShop) navigation.setParams({ navigate: undefined });
  }

  return (
    <>
      <SuggestHighlight
        isVisible={isOffering && price.isSuccess}
        close={close}
        openBuyModal={() => setStep("purchase")}
      />
      <BuyHighlight
        isVisible={isBuying}
        needBluepin={price.data}
        retryPrice={price.isError && !price.isFetching ? () => void price.refetch() : undefined}
        postId={postId}
        close={close}
        openSuccessHighlight={() => setStep("success")}
      />
      <SuccessHighlight
        isVisible={step === "success"}
        needBluepin={price.data ?? 0}
        accept={close}
      />
    </>
  );
}
