/*
 * Sells draw entries for pins in a bottom sheet driven by the `applyDraw` slice. Another component
 * puts the item into the slice; the sheet copies it, lets the member set a count and agree to the
 * cost, and posts the entry. The result goes up through `updateApplyInfo`, the pin balance is
 * loaded again, and the slice is cleared, which closes the sheet. Consent is tied to what can be
 * paid: it falls away when the sheet opens or closes, and when the count becomes invalid or too
 * dear.
 */
import { useIsFocused } from "@react-navigation/native";
import { useEffect, useState } from "react";
import { View } from "react-native";

import type { UnfinishedCalls } from "@/core/createMutation";
import { useMutation } from "@/core/mutation";
import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { PinBalanceRow } from "@/core/prompts/PinBalanceRow";
import { PinConsent } from "@/core/prompts/PinConsent";
import { usePins } from "@/core/prompts/usePins";
import { purchaseKey } from "@/core/spentPins";
import { modalHide, type ApplyDrawItem } from "@/core/store/slices/applyDraw";
import { getBluePinInfo } from "@/core/store/slices/bluepinInfo";
import { useAppDispatch, useAppSelector } from "@/core/store/store";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { postDrawEntry } from "@/features/rewards/shared/queries";
import type { DrawEntry, DrawEntryAnswer } from "@/features/rewards/types";
import { Base } from "@/ui/Base";
import { BottomSheet } from "@/ui/modals/BottomSheet";
import { ScaleButton } from "@/ui/ScaleButton";

import { CountRow } from "../shared/CountRow";
import { readCount } from "../votes/rules";
import { lookForEntry } from "./queries";
import type { ApplyInfo } from "./types";

/**
 * Kept outside the component, so a call whose outcome is unknown is still remembered after the
 * page is left and opened again.
 */
const unfinished: UnfinishedCalls<DrawEntry & DrawEntryAnswer, DrawEntry> = new Map();

/** The sheet in which a member buys entries for a draw. The `applyDraw` slice opens it. */
export function DrawApplyModal({
  updateApplyInfo,
}: {
  updateApplyInfo: (info: ApplyInfo) => void;
}) {
  const dispatch = useAppDispatch();
  const { modalVisible, applyDrawItem } = useAppSelector((state) => state.applyDraw);
  // An unknown balance counts as 0, so a draw with a price cannot be entered before the balance
  // has loaded.
  const balance = usePins() ?? 0;
  // Held as typed text, not as a number, so that the field can be empty for a moment while it is
  // edited.
  const [countText, setCountText] = useState("1");
  const [isAgreed, setAgreed] = useState(false);

  // The last item stays while the sheet slides away.
  const [item, setItem] = useState<ApplyDrawItem | null>(null);
  const [isOpen, setOpen] = useState(false);
  // State is set during rendering, which React allows if a condition ends it: the second pass
  // finds both values equal. An effect would first paint the sheet with the previous item.
  if (applyDrawItem && applyDrawItem !== item) setItem(applyDrawItem);
  // Runs once for each opening and closing. Consent is withdrawn both times, but the count goes
  // back to 1 only on opening, so the number does not jump while the sheet slides away.
  if (isOpen !== modalVisible) {
    setOpen(modalVisible);
    setAgreed(false);
    if (modalVisible) setCountText("1");
  }

  // A sheet would cover the pin shop: it steps aside, and is back with the page as it was left.
  const isVisible = useIsFocused() && modalVisible;
  // Runs on mount and each time the sheet appears or steps aside, so pins bought in the shop count
  // as soon as the member is back.
  useEffect(() => {
    dispatch(getBluePinInfo());
  }, [isVisible, dispatch]);

  // All draw pages share the slice: one must not find the sheet of another open.
  useEffect(() => {
    // Clears on arrival what another page may have left, and on departure what this page leaves.
    dispatch(modalHide());
    return () => void dispatch(modalHide());
  }, [dispatch]);

  const close = () => void dispatch(modalHide());
  // If an earlier entry is passed in as `entered`, it is returned as it is and nothing is posted,
  // so no pins are spent twice. Otherwise the answer is laid over the request: its fields win, and
  // `draws` and `needBluepin` remain from the request where the answer has none.
  const entry = useMutation<DrawEntry & DrawEntryAnswer, DrawEntry>({
    look: lookForEntry,
    // An earlier entry that was made after all is told of first, whatever its number.
    mutationFn: async (entry, entered) =>
      entered ?? { ...entry, ...(await postDrawEntry(entry.id, entry)) },
    unfinished,
    // The key depends on the draw, not on the count. Trying again with 3 entries after an
    // unsettled call for 2 still finds that call.
    keyOf: ({ id }) => purchaseKey(id),
    // A missing total is passed on as 0, which `DrawShow` takes as "not told" and replaces by
    // adding `draws` to its own count.
    onSuccess: ({ memberisAd, applyCount, draws, needBluepin }) =>
      updateApplyInfo({
        memberisAd: Boolean(memberisAd),
        applyCount: applyCount ?? 0,
        userApplyCount: draws,
        userApplyBluepin: needBluepin,
      }),
    // Also after a failure, since the pins may have been taken although no answer arrived.
    onSettled: () => dispatch(getBluePinInfo()),
  });

  // Nothing is drawn before the first opening. The hooks above must stay above, as React needs the
  // same hooks in each render.
  if (!item) return null;
  const { id, title, needBluepin: price, registLimitCount } = item;
  const draws = readCount(countText);
  const cost = draws * price;
  // The balance must cover at least one entry, even when the count reads as 0. At a price of 30, a
  // count of 3 costs 90, so 80 pins are too few; a count of 0 costs 0 but still asks for 30.
  const canApply = isAgreed && balance >= Math.max(cost, price) && !entry.isPending;

  // Consent survives a change the balance can bear. With 60 pins at a price of 20, going from 2 to
  // 3 keeps it, while 4 would cost 80 and clears it. The text is stored in either case, so typing
  // is never blocked.
  function onChangeDrawCount(text: string) {
    const count = readCount(text);
    if (count < 1 || count * price > balance) setAgreed(false);
    setCountText(text);
  }

  // A count of 0 can get this far, because the consent box is open at a cost of 0, so it is
  // stopped here with a notice. The sheet closes once the call has settled, whether it succeeded
  // or failed.
  function onApplyDraw() {
    if (draws < 1) flash("응모수는 1이상 입력해주세요.");
    else entry.mutate({ id, draws, needBluepin: cost }, { onSettled: close });
  }

  return (
    <BottomSheet isVisible={isVisible} onClose={close} label="드로우 응모" avoidKeyboard>
      <View style={classes("nh-800 px-40 pt-56 pb-36")}>
        <Base size={40} isBold>
          {"드로우에\n응모하시겠습니까?"}
        </Base>
        <View style={classes("align-self-flex-start mt-16")}>
          <View style={classes("absolute left-0 right-0 bottom-2 h-20 rounded-6 bg-pink50")} />
          <Base size={40} isBold color={palette.blue} numberOfLines={2}>
            {title}
          </Base>
        </View>

        <Base size={24} color={palette.stone700} style={classes("mt-auto pt-30")}>
          응모수를 설정해주세요!
        </Base>
        <CountRow
          label="응모수"
          text={countText}
          onChangeText={onChangeDrawCount}
          isFixed={registLimitCount === 1}
          cost={cost}
        />
        <PinBalanceRow label="보유핀" needed={cost} onCharge={() => navigate("PointShop")} />
        <PinConsent isChecked={isAgreed} onChange={setAgreed} disabled={balance < cost} />
        <ScaleButton
          disabled={!canApply}
          style={classes(
            `mt-10 w-290 h-110 rounded-55 align-self-center flex-center ${canApply ? "bg-red" : "bg-gray600"}`,
          )}
          onPress={onApplyDraw}
        >
          <Base size={28} isBold color={palette.white}>
            {entry.isPending ? "응모 중..." : "응모하기"}
          </Base>
        </ScaleButton>
      </View>
    </BottomSheet>
  );
}
