/*
 * Holds the parts that vote cards are built from: the card's classes, a place number, a picture
 * with an optional crown, and the pair of buttons for voting and for the certificate. The vote
 * button runs its checks in a fixed order and calls back only when they have passed, so a card
 * need not repeat them.
 */
import { View } from "react-native";

import { palette } from "@/core/palette";
import { useCertifications } from "@/core/prompts/useCertifications";
import { classes, vw } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { dummy } from "@/core/utils/images";
import { Base } from "@/ui/Base";
import { Picture } from "@/ui/media/Picture";
import { ScaleButton } from "@/ui/ScaleButton";

import { Crown, VoteMark } from "../shared/drawings";
import { voteRefusal } from "./rules";

export const VOTE_CARD = "flex-row align-center gap-20 mb-16 p-24 rounded-40 bg-white";

export function Place({ children }: { children: number }) {
  return (
    <Base size={30} isBold style={classes("nw-40 text-center")}>
      {children}
    </Base>
  );
}

interface EmblemProps {
  source?: string;
  /** In design units. */
  size: number;
  hasCrown?: boolean;
}

/**
 * The corner radius is a quarter of the size: 100 gives w-100 h-100 rounded-25. Sizes divisible by
 * 4 keep fractions out of the class name.
 */
export function Emblem({ source, size, hasCrown }: EmblemProps) {
  return (
    <View>
      <Picture
        source={source}
        fallback={dummy("club")}
        style={classes(`w-${size} h-${size} rounded-${size / 4}`)}
      />
      {hasCrown && (
        <View
          role="img"
          aria-label="1위"
          style={[classes("absolute top-n20 left-n18"), { transform: [{ rotate: "-24deg" }] }]}
        >
          <Crown />
        </View>
      )}
    </View>
  );
}

interface VoteButtonsProps {
  /**
   * Taken from voteRefusal itself, so the prop follows whatever that rule needs to read.
   */
  record: Parameters<typeof voteRefusal>[0];
  isEnded: boolean;
  hasVoted: boolean;
  /** The checks before a vote have passed. */
  onVote: () => void;
  /** Without it the button is disabled. */
  onCertificate?: () => void;
}

const BUTTON = "flex-row flex-center gap-8 w-140 h-62 rounded-31";

export function VoteButtons({
  record,
  isEnded,
  hasVoted,
  onVote,
  onCertificate,
}: VoteButtonsProps) {
  const certification = useCertifications();

  // Certification comes first, and a member without it gets that prompt instead of a refusal. The
  // rule then asks whether one more vote fits: with 2 cast of 3 it lets the member on, and the
  // sheet checks the number chosen there.
  function checkAndVote() {
    if (!certification.check()) return certification.open();
    const refusal = voteRefusal(record);
    if (refusal) flash(refusal);
    else onVote();
  }

  // The end of the mission disables voting but not the certificate. That button depends on
  // onCertificate alone; hasVoted changes just its colours and weight.
  return (
    <View style={classes("gap-12")}>
      <ScaleButton
        disabled={isEnded}
        style={classes(`${BUTTON} ${isEnded ? "bg-gray600" : "bg-red"}`)}
        onPress={checkAndVote}
      >
        <VoteMark size={vw(26)} />
        <Base isBold color={palette.white}>
          투표
        </Base>
      </ScaleButton>
      <ScaleButton
        disabled={!onCertificate}
        style={classes(`${BUTTON} ${hasVoted ? "bg-dark-blue" : "bg-gray100"}`)}
        onPress={onCertificate}
      >
        <Base isBold={hasVoted} color={hasVoted ? palette.white : palette.gray200}>
          인증서
        </Base>
      </ScaleButton>
    </View>
  );
}
