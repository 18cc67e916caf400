import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent, useRef, useState } from "react";

import { useMutation } from "@/core/mutation";
import { useUser } from "@/core/session/useAuth";
import { store } from "@/core/store/store";
import { useForeground } from "@/core/useForeground";
import { links } from "@/platform/links";

import { checkMembership } from "../shop/membership";
import { getJoinTessavo } from "../shop/queries";
import { type ShopLogin, shopUrl } from "./shopUrls";

interface ShopLinkOptions {
  /** What a guest's tap on a shop page gives: that page, not signed in, or the consent sheet. */
  guest?: "page" | "sheet";
  /** A join that failed may still have linked the account: go on if a later check brings a key. */
  outlastsFailure?: boolean;
}

type LinkedAction = (login: ShopLogin, how: { hasJustJoined: boolean }) => void;

/** A tap that waits for the link. */
interface Pending {
  action: LinkedAction;
  /** After a join it waits for the member's key, too, which may come later. */
  needsKey: boolean;
  stage: "checking" | "asking" | "joining" | "joined";
}

/**
 * Opens the partner shop signed in, after linking the account if need be. One for a screen or a
 * section, with `<TesavoBottomModal {...shop.sheet} />` beside it.
 */
export function useShopLink({ guest = "page", outlastsFailure = false }: ShopLinkOptions = {}) {
  const memberIdx = useUser()?.member_idx;
  const isFocused = useIsFocused();
  const [isSheetShown, setSheetShown] = useState(false);
  const pending = useRef<Pending>(undefined);
  // Every check empties the store's key while it runs.
  const keyCopy = useRef("");
  const join = useMutation({ mutationFn: getJoinTessavo });

  /** Takes the pending tap as far as the membership allows. */
  function advance() {
    const { auth, tessavomember } = store.getState();
    if (!memberIdx || auth.user?.member_idx !== memberIdx) return;
    if (tessavomember.key) keyCopy.current = tessavomember.key;

    const tap = pending.current;
    if (tap?.stage !== "checking" && tap?.stage !== "joined") return;
    const isLinked = tessavomember.isKnown && tessavomember.result;
    const canDoWithoutKey = isLinked && (tap.stage === "checking" || !tap.needsKey);
    if (tap.stage === "checking" && !tessavomember.result) {
      tap.stage = "asking";
      setSheetShown(true);
    } else if (keyCopy.current || canDoWithoutKey) {
      pending.current = undefined;
      tap.action({ memberIdx, key: keyCopy.current }, { hasJustJoined: tap.stage === "joined" });
    }
  }

  const onStoreChange = useEffectEvent(advance);
  useEffect(() => {
    keyCopy.current = "";
    pending.current = undefined;
    onStoreChange();
    checkMembership();
    return store.subscribe(() => onStoreChange());
  }, [memberIdx]);

  // The shop must not open over another screen, long after the tap.
  useEffect(() => {
    if (!isFocused) pending.current = undefined;
  }, [isFocused]);

  useForeground(checkMembership);

  /** Runs `action` once, as soon as the member is known to be linked; asks for the consent otherwise. */
  function whenLinked(action: LinkedAction, needsKey = false) {
    if (!memberIdx) return setSheetShown(true);
    pending.current = { action, needsKey, stage: "checking" };
    advance();
    // The check under way may never be answered.
    if (pending.current?.stage === "checking") checkMembership();
  }

  function openShop(target: string) {
    if (!memberIdx && guest === "page") void links.open(target);
    else whenLinked((login) => void links.open(shopUrl(login, target)), true);
  }

  function onJoinEnded(isLinked: boolean) {
    const goesOn = isLinked || outlastsFailure;
    if (goesOn) checkMembership();
    if (pending.current?.stage !== "joining") return;
    pending.current = goesOn ? { ...pending.current, stage: "joined" } : undefined;
    advance();
  }

  function goTessavo() {
    setSheetShown(false);
    if (!memberIdx) return;
    if (pending.current) pending.current.stage = "joining";
    join.mutate(memberIdx, { onSuccess: onJoinEnded, onError: () => onJoinEnded(false) });
  }

  return {
    openShop,
    whenLinked,
    sheet: {
      isShowTessavoJoinBottomModal: isSheetShown,
      closeTessavoModal: () => setSheetShown(false),
      goTessavo,
    },
  };
}
