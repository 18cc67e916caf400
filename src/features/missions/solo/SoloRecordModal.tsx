/*
 * Shows one entry as a card inside a modal that can take a picture of it. Parts whose fields are
 * missing are left out, because the record can be a full entry or a row with few fields. Taking a
 * picture and showing the coupon depend on each other: a queued capture makes the prize line drop
 * the coupon, an effect lets the capture start once that is drawn, and the end of the capture
 * takes it off the queue, which brings the coupon back.
 */
import dayjs from "dayjs";
import { useEffect, useState } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { useUser } from "@/core/session/useAuth";
import { classes, vw } from "@/core/styles";
import { copyText } from "@/core/utils/copyText";
import { KrCurrency } from "@/core/utils/format";
import { highestScore, scoreColor } from "@/core/utils/score";
import { Base } from "@/ui/Base";
import { SnapShotModal } from "@/ui/modals/SnapShotModal";
import { ScaleButton } from "@/ui/ScaleButton";

import { PinMark } from "../shared/drawings";
import type { SoloEntry } from "../types";
import { Entrant } from "./entryParts";
import { centerLabel, shownValues } from "./rules";
import { boxName, SoloGift } from "./SoloGift";

/** A row of the most entries has only a part of an entry's fields. */
export type SheetRecord = Partial<SoloEntry>;

interface SoloRecordModalProps {
  isVisible: boolean;
  /**
   * Also called when the snapshot modal itself asks to close; the parent is the one that changes
   * isVisible.
   */
  onCancel: () => void;
  record?: SheetRecord;
}

/** One entry as a card, which its entrant can save or share. */
export function SoloRecordModal({ isVisible, onCancel, record }: SoloRecordModalProps) {
  // Decides who gets the share button. Without a member or a memberId one side becomes NaN, which
  // equals nothing, so the button stays away.
  const user = useUser();
  // Each capture under way waits until the card is drawn without the coupon.
  const [captures, setCaptures] = useState<(() => void)[]>([]);
  // Effects run after the render that hid the coupon is committed, and the extra frame lets it
  // reach the screen before the promise resolves. When a second capture joins, the first resolver
  // is called again, which a settled promise ignores. The coupon returns only when the queue is
  // empty, not after the first of two captures.
  useEffect(() => {
    for (const start of captures) requestAnimationFrame(() => start());
  }, [captures]);

  // A record without a rank shows nothing, even while isVisible is true. The check stands below
  // the hooks, since those have to run in the same order on each render.
  if (!record?.rank) return null;
  return (
    <SnapShotModal
      isVisible={isVisible}
      onCancel={onCancel}
      isShareButton={Number(record.memberId) === Number(user?.member_idx)}
      beforeOnSnapShot={() => new Promise((start) => setCaptures((all) => [...all, start]))}
      afterOnSnapShot={() => setCaptures((all) => all.slice(1))}
    >
      <View style={classes("w-640 p-40 gap-30 bg-white")}>
        <Head record={record} />
        <Base size={28} color={palette.stone700}>
          <Base size={56} isBold color={palette.blue}>
            {KrCurrency(record.rank)}위
          </Base>
          {record.sequence ? `  ${record.sequence}조` : null}
        </Base>
        {record.scores ? <Scores record={record} /> : null}
        <PrizeLine record={record} showsCoupon={captures.length === 0} />
      </View>
    </SnapShotModal>
  );
}

/**
 * The entry date is drawn only when there is one, because dayjs would read an undefined date as
 * the present moment.
 */
function Head({ record }: { record: SheetRecord }) {
  return (
    <View style={classes("flex-row align-center gap-16")}>
      <Entrant path={record.picture} />
      <Base size={30} isBold numberOfLines={1} style={classes("flex")}>
        {record.name}
      </Base>
      <View style={classes("w-290 align-flex-end")}>
        <Base size={22} color={palette.stone700}>
          {record.createdAt ? dayjs(record.createdAt).format("YYYY.MM.DD HH:mm") : null}
        </Base>
        <Base size={22} color={palette.stone700} numberOfLines={2} style={classes("text-right")}>
          {centerLabel(record)}
        </Base>
      </View>
    </View>
  );
}

function Scores({ record }: { record: SheetRecord }) {
  // These figures contain the handicap already, so it must not be added again here. The average is
  // text with one decimal, ready to be shown.
  const { games, average, total } = shownValues(record);
  // A bar is half as high as its score, so 200 gives 100 of the 150 units of its track. A score
  // that the handicap lifts above highestScore gets the bar of highestScore, while the number over
  // it stays as it is. The index serves as key because two games can have the same score.
  return (
    <View style={classes("flex-row align-flex-end gap-14")}>
      {games.map((score, index) => (
        <View key={index} style={classes("w-60 align-center gap-8")}>
          <Base size={26} isBold color={scoreColor(score)}>
            {score}
          </Base>
          <View style={classes("w-24 h-150 rounded-12 justify-flex-end bg-slate100")}>
            <View
              style={[
                classes("rounded-12"),
                {
                  height: vw(Math.min(score, highestScore) / 2),
                  backgroundColor: scoreColor(score),
                },
              ]}
            />
          </View>
        </View>
      ))}
      <View style={classes("align-center")}>
        <Base size={30} isBold>
          {record.highLow}
        </Base>
        <Base size={22} color={palette.stone700}>
          Hi-Low
        </Base>
      </View>
      <View style={classes("flex align-flex-end")}>
        <Base size={36} isBold>
          {total}
        </Base>
        <Base size={72} isBold color={scoreColor(average)}>
          {average}
        </Base>
      </View>
    </View>
  );
}

const copyCoupon = (coupon: string) => copyText(coupon, "쿠폰번호가 복사되었습니다");

const PRIZE_LINE = "flex-row align-center gap-16 p-24 rounded-24 bg-slate50";

/**
 * Pins win over a gift when an entry has both. A gift without a name yet is announced by its box
 * and a note that it is revealed after the end. An entry with none of these has no prize line.
 */
function PrizeLine({ record, showsCoupon }: { record: SheetRecord; showsCoupon: boolean }) {
  const { giftPin, gift, isGift, grade, coupon } = record;
  if (giftPin && giftPin > 0)
    return (
      <View style={classes(PRIZE_LINE)}>
        <PinMark />
        <Base size={28} isBold>
          핀 {KrCurrency(giftPin)}개
        </Base>
      </View>
    );
  if (!gift && !isGift) return null;

  // The gift's own name comes first, then the name of the box for its grade. Without either, the
  // line shows the picture and the note alone.
  const name = gift || (grade && boxName(grade));
  // One value rules both the coupon text and the copy button, so they appear and vanish together.
  // A coupon stays hidden as long as its gift has no name.
  const shownCoupon = gift && showsCoupon ? coupon : undefined;
  return (
    <View style={classes(PRIZE_LINE)}>
      <SoloGift grade={grade} />
      <View style={classes("flex gap-4")}>
        {name ? (
          <Base size={28} isBold color={palette.blue}>
            {name}
          </Base>
        ) : null}
        {!gift && <Base size={22}>솔로토브린 종료후 상품이 공개됩니다</Base>}
        {shownCoupon ? <Base size={20}>상품 쿠폰번호 : {shownCoupon}</Base> : null}
      </View>
      {shownCoupon ? (
        <ScaleButton
          style={classes("w-84 h-60 rounded-30 flex-center bg-blue")}
          onPress={() => void copyCoupon(shownCoupon)}
        >
          <Base size={22} color={palette.white}>
            복사
          </Base>
        </ScaleButton>
      ) : null}
    </View>
  );
}
