/*
 * Draws a bottom sheet that turns a typed number of votes into a paid post on a ballot. The caller
 * opens it by passing a record; the text becomes a count, the count a cost, and both decide
 * whether the button works. A press checks the vote limit and then starts a mutation, which
 * compares the member's own vote count before and after, so that a try with an unclear outcome can
 * be settled. When a try ends, the consent is dropped, the pin balance is fetched again and the
 * caller is told.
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
import { getBluePinInfo } from "@/core/store/slices/bluepinInfo";
import { useAppDispatch } from "@/core/store/store";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { KrCurrency } from "@/core/utils/format";
import { Base } from "@/ui/Base";
import { BottomSheet } from "@/ui/modals/BottomSheet";
import { ScaleButton } from "@/ui/ScaleButton";

import { CountRow } from "../shared/CountRow";
import type { Ballot } from "./queries";
import { exceedsLimit, readCount, type VoteLimit } from "./rules";

interface Candidate extends VoteLimit {
  rank: number;
  votes: number;
  /**
   * The price of one vote, whereas a posted vote uses the same name for the price of all the votes
   * in it.
   */
  needBluepin: number;
}

interface VoteSheetProps<Target extends Candidate> {
  /** The sheet is open while there is one. */
  record: Target | null;
  nameOf: (record: Target) => string;
  /** What the ballot knows it by. */
  idOf: (record: Target) => number;
  ballot: Ballot;
  showsStanding: (record: Target) => boolean;
  onClose: () => void;
  /** After a vote, whether it was taken or not. */
  onAttempt: () => void;
}

interface Choice {
  id: number;
  name: string;
  votes: number;
  /** In pins, of one vote. */
  price: number;
}

/**
 * Lives outside the component, so its entries outlast an unmounted sheet and are shared by the
 * sheets for items and for clubs.
 */
const unfinished: UnfinishedCalls<number, Choice> = new Map();

/** The sheet in which a member sets a number of votes, for an item or a club, and pays for them. */
export function VoteSheet<Target extends Candidate>(props: VoteSheetProps<Target>) {
  // The record prop is not taken here, because the state below uses that name for the copy that
  // outlasts it.
  const { nameOf, idOf, ballot, showsStanding, onClose, onAttempt } = props;
  const dispatch = useAppDispatch();
  // A balance that is not known yet counts as 0, which keeps a vote with a price disabled.
  const balance = usePins() ?? 0;
  const [countText, setCountText] = useState("1");
  const [isAgreed, setAgreed] = useState(false);

  // The last record stays while the sheet slides away.
  const [record, setRecord] = useState(props.record);
  const [isOpen, setOpen] = useState(props.record !== null);
  if (props.record && props.record !== record) setRecord(props.record);
  // Done while rendering rather than in an effect, so React renders again before a sheet with the
  // previous count can show. In this pass isOpen still holds the old value, so the count goes back
  // to 1 on opening, not on closing.
  if (isOpen !== (props.record !== null)) {
    setOpen(!isOpen);
    if (!isOpen) setCountText("1");
  }

  // A sheet would cover the pin shop: it steps aside, and is back with the page as it was left.
  const isVisible = useIsFocused() && isOpen;
  // Runs on mount and whenever isVisible changes, so coming back from the pin shop fetches a
  // balance that may have grown there.
  useEffect(() => {
    dispatch(getBluePinInfo());
  }, [isVisible, dispatch]);

  const casting = useMutation<number, Choice>({
    // Votes that earlier tries have cast after all count towards the number chosen now.
    async look({ id, votes }, cast = 0) {
      // The count without the votes of earlier tries. With 7 own votes, 2 of them from such tries,
      // before is 5, and a choice of 3 is done once the own count reaches 8.
      const before = (await ballot.countOwn(id)) - cast;
      return async () => ((await ballot.countOwn(id)) - before >= votes ? votes : undefined);
    },
    async mutationFn({ id, votes, price }, cast = 0) {
      // In the same example 3 chosen less 2 cast leaves 1 vote to post, at the price of one. With
      // nothing left to post the call still returns votes and so ends as a success.
      const rest = votes - cast;
      if (rest > 0) await ballot.post({ id, votes: rest, needBluepin: rest * price });
      return votes;
    },
    unfinished,
    // The number of votes is not part of the key, so a new try with another number meets the same
    // entry.
    keyOf: ({ id }) => purchaseKey(ballot.missionId, id),
    onSuccess: (_, { name }) => flash(`${name}에 투표가 완료되었습니다.`),
    onSettled: () => {
      // Consent holds for one try, so the box has to be ticked again after a failure too.
      setAgreed(false);
      dispatch(getBluePinInfo());
      onAttempt();
    },
  });

  // Has to stay below the hooks, which React needs in the same order on every render. The state is
  // null until a first record arrives.
  if (!record) return null;
  const votes = readCount(countText);
  const needBluepin = votes * record.needBluepin;
  // An empty field reads as 0 votes and so disables the button.
  const canVote = isAgreed && votes >= 1 && needBluepin <= balance && !casting.isPending;

  function cast(candidate: Target) {
    // The limit is not part of canVote, so that a press can say why it is refused. With 3 votes
    // cast of a limit of 5, a choice of 2 passes and 3 does not.
    if (exceedsLimit(candidate, votes)) flash("투표가능 횟수를 초과하였습니다.");
    else
      casting.mutate({
        id: idOf(candidate),
        name: nameOf(candidate),
        votes,
        price: candidate.needBluepin,
      });
  }

  return (
    <BottomSheet isVisible={isVisible} onClose={onClose} label="투표" avoidKeyboard>
      <View style={classes("nh-860 px-40 pt-56 pb-36")}>
        <Base size={40} isBold numberOfLines={2}>
          <Base size={40} isBold color={palette.blue}>
            {nameOf(record)}
          </Base>
          에
        </Base>
        <Base size={40} isBold>
          투표하시겠습니까?
        </Base>
        {showsStanding(record) && <Standing rank={record.rank} votes={record.votes} />}

        <Base size={26} color={palette.stone700} style={classes("mt-auto pt-30")}>
          투표수를 설정해주세요!
        </Base>
        <CountRow
          label="투표수"
          text={countText}
          onChangeText={setCountText}
          isFixed={record.registLimitCount === 1}
          cost={needBluepin}
        />
        <PinBalanceRow needed={needBluepin} onCharge={() => navigate("PointShop")} />
        <PinConsent isChecked={isAgreed} onChange={setAgreed} />
        <ScaleButton
          disabled={!canVote}
          style={classes(`mt-10 h-100 rounded-50 flex-center ${canVote ? "bg-red" : "bg-gray600"}`)}
          onPress={() => cast(record)}
        >
          <Base size={30} isBold color={palette.white}>
            투표하기
          </Base>
        </ScaleButton>
      </View>
    </BottomSheet>
  );
}

/**
 * The pink bar comes first and is positioned absolutely, so the text is painted over it like a
 * marker line.
 */
function Standing({ rank, votes }: { rank: number; votes: number }) {
  return (
    <View style={classes("align-self-flex-start mt-20 px-8")}>
      <View style={classes("absolute left-0 right-0 bottom-4 h-22 rounded-6 bg-pink50")} />
      <Base size={28}>
        <Base size={48} isBold>
          {rank}
        </Base>
        {"위 / "}
        <Base size={28} color={palette.blue}>
          {KrCurrency(votes)}
        </Base>
      </Base>
    </View>
  );
}
