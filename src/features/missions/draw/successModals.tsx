/*
 * Builds the notices shown after a draw entry succeeds, one for an entry paid in pins and one for
 * an entry earned by an advertisement. Both hand visibility and closing to DrawNotice and share
 * EntryLines for the item and count; they differ only in the last line.
 */
import { palette } from "@/core/palette";
import { KrCurrency } from "@/core/utils/format";
import { DrawNotice, NoticeLine } from "@/features/rewards/shared/DrawNotice";
import { Base } from "@/ui/Base";

export const GOOD_LUCK = "🍀 Good Luck! 행운을 빌어요.";

interface EntryModalProps {
  isVisible: boolean;
  close: () => void;
  itemName: string;
  userApplyCount: number;
}

export interface PinEntryModalProps extends EntryModalProps {
  userApplyBluepin: number;
}

export function DrawApplySuccessModal(props: PinEntryModalProps) {
  const { isVisible, close, itemName, userApplyCount, userApplyBluepin } = props;
  return (
    <DrawNotice isVisible={isVisible} close={close} title={GOOD_LUCK}>
      <EntryLines itemName={itemName} count={userApplyCount} ending={COMPLETED} />
      <SpentPins pins={userApplyBluepin} />
    </DrawNotice>
  );
}

/**
 * Whatever is not destructured here, isVisible and close, goes to DrawNotice through the spread,
 * so a prop added to EntryModalProps reaches it too.
 */
export function DrawApplyAdSuccessModal({ itemName, userApplyCount, ...notice }: EntryModalProps) {
  return (
    <DrawNotice {...notice} title={GOOD_LUCK}>
      <EntryLines itemName={itemName} count={userApplyCount} ending={COMPLETED} />
      <NoticeLine size={24}>(광고시청)</NoticeLine>
    </DrawNotice>
  );
}

/**
 * Declared below the components that use it, which works because they read it on render, after the
 * module has loaded. The line break is part of the text.
 */
const COMPLETED = "응모가\n완료되었습니다.";

export function EntryLines({
  itemName,
  count,
  ending,
}: {
  itemName: string;
  count: number;
  ending: string;
}) {
  return (
    <>
      <NoticeLine>{itemName}</NoticeLine>
      <NoticeLine>
        {"드로우에 "}
        <Base size={30} isBold color={palette.red}>
          {KrCurrency(count)}회
        </Base>{" "}
        {ending}
      </NoticeLine>
    </>
  );
}

export function SpentPins({ pins }: { pins: number }) {
  return (
    <NoticeLine size={24}>
      {"(소모핀: "}
      <Base size={24} isBold color={palette.blue}>
        {KrCurrency(pins)}개
      </Base>
      )
    </NoticeLine>
  );
}
