/*
 * Shows the two answers to a meetup side by side and lets the viewer give or take back their own.
 * The lists are derived from the game on each render, and whether the viewer is in one decides
 * what its button does: answer at once, or open a dialog that asks before withdrawing. No answer
 * is kept in local state, so the panels change only when a new game comes in. An owner also gets
 * the tools for editing attendees and for sending a reminder, which asks first too.
 */
import { useRef } from "react";
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { useStackId } from "@/core/navigation/stackIds";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Highlight } from "@/ui/Highlight";
import { Drawing, type Shape } from "@/ui/icons/Drawing";
import { Logo } from "@/ui/icons/drawings";
import { ring } from "@/ui/icons/shapes";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import type { SwitchingModalHandle } from "@/ui/modals/types";

import { gameIds } from "../queries";
import { answeredWith, includesViewer } from "../shared/attendance";
import { AttendancePanel, type Respondent } from "../shared/AttendancePanel";
import { OrganiserTools } from "../shared/OrganiserTools";
import type { GameMember, MeetupDetail } from "../types";
import { useAnswer, useRemind } from "./queries";

/**
 * Turns the server's record into what a panel shows; flags come as the text "T", so they are
 * compared rather than used as booleans.
 */
const toRespondent = (member: GameMember): Respondent => ({
  id: member.clubmb_idx,
  nickName: member.club_nick_name,
  picture: member.picture,
  answeredAt: member.reg_date,
  isMe: member.is_me === "T",
});

/** Who comes to a meetup and who doesn't, until it is started. */
export function Attend({ game }: { game: MeetupDetail }) {
  const clubId = useStackId("clubId");
  const gameId = useStackId("gameId");
  const answer = useAnswer(clubId, gameId);
  const reminder = useRemind(clubId, gameId);
  // The dialogs are opened and closed through these handles, so showing one doesn't render this
  // component again.
  const cancelJoin = useRef<SwitchingModalHandle>(null);
  const cancelPass = useRef<SwitchingModalHandle>(null);
  const reminderDialog = useRef<SwitchingModalHandle>(null);

  // Only "T" and "F" are listed. Someone with another choice, such as the "W" that withdrawing
  // sends, is in neither panel and doesn't keep the invitation from showing.
  const joins = answeredWith(game.club_member_list, "T");
  const passes = answeredWith(game.club_member_list, "F");

  // Both cancel dialogs share this, as "W" takes back either answer. It isn't told which one
  // asked, so it hides both, and only on success: after a failure the question stays open for
  // another try.
  function withdraw() {
    answer.mutate("W", {
      onSuccess() {
        cancelJoin.current?.setVisible(false);
        cancelPass.current?.setVisible(false);
      },
    });
  }

  // Closes the dialog only once the server has accepted, like the withdrawal.
  const remind = () =>
    reminder.mutate(undefined, { onSuccess: () => reminderDialog.current?.setVisible(false) });

  return (
    <View style={classes("p-30 bg-slate50")}>
      <View style={classes("flex-row gap-18")}>
        <AttendancePanel
          title="참석인원"
          people={joins.map(toRespondent)}
          button={
            includesViewer(joins)
              ? {
                  text: "취소",
                  color: "sky300",
                  textColor: "blue",
                  onPress: () => cancelJoin.current?.setVisible(true),
                }
              : { text: "참석", color: "blue", onPress: () => answer.mutate("T") }
          }
        />
        <AttendancePanel
          title="불참인원"
          people={passes.map(toRespondent)}
          button={
            includesViewer(passes)
              ? {
                  text: "취소",
                  color: "gray",
                  textColor: "dark100",
                  onPress: () => cancelPass.current?.setVisible(true),
                }
              : { text: "불참", color: "dark100", onPress: () => answer.mutate("F") }
          }
        />
        {joins.length + passes.length === 0 && <Invitation />}
      </View>
      {game.is_owner === "T" && (
        <OrganiserTools
          reminderLabel="참불요청 푸시발송(1회)"
          isReminded={game.is_remind_push === "T"}
          onEditAttendees={() =>
            navigate(["MeetupNavigation", "EditAttendee"], gameIds(clubId, gameId))
          }
          onRemind={() => reminderDialog.current?.setVisible(true)}
        />
      )}

      <AcceptModal ref={cancelJoin} withLogoMessage="참석을 취소하시겠습니까?" accept={withdraw} />
      <AcceptModal ref={cancelPass} withLogoMessage="불참을 취소하시겠습니까?" accept={withdraw} />
      <AcceptModal
        ref={reminderDialog}
        cancelText="닫기"
        cancelBoldable={false}
        acceptText="푸시보내기"
        theme={palette.red}
        accept={remind}
      >
        <ReminderQuestion />
      </AcceptModal>
    </View>
  );
}

/**
 * On a grid of 40 by 40. Only the first shape has a colour of its own; the others leave it to the
 * drawing, which is given navy. The last path holds two strokes, the winking eye and the smile.
 */
const wink: Shape[] = [
  { area: ring(20, 20, 19), color: palette.yellow },
  { area: ring(13.5, 16, 2.4) },
  { line: "M29.5 13.5L24 16.2L29.5 18.4M11.5 24C14 31 26 31 28.5 24" },
];
/**
 * The flat side of 24 lies at the top, against the bubble, and the sides run down to a rounded
 * tip.
 */
const tail: Shape[] = [{ area: "M0 0H24L13.6 12.4Q12 14 10.4 12.4Z" }];

/** A speech bubble that points at the button, while nobody has answered. */
function Invitation() {
  // Lies over the panels without taking room in their row. It lets presses through, since it would
  // otherwise block whatever it covers.
  return (
    <View
      style={[
        classes("position-absolute left-0 bottom-100 w-336 align-center"),
        { pointerEvents: "none" },
      ]}
    >
      <View style={classes("h-68 px-24 flex-row align-center gap-10 rounded-34 bg-red")}>
        <Base size={26} isBold color={palette.white}>
          참석토브린!!!
        </Base>
        <Drawing
          shapes={wink}
          grid={[40, 40]}
          width={vw(40)}
          height={vw(40)}
          color={palette.navy}
        />
      </View>
      <Drawing
        shapes={tail}
        grid={[24, 14]}
        width={vw(24)}
        height={vw(14)}
        color={palette.red}
        style={classes("mt-n1")}
      />
    </View>
  );
}

/**
 * Stands in the dialog in place of a plain message, because it must also say who gets the push and
 * that it can be sent just once.
 */
function ReminderQuestion() {
  return (
    <View style={classes("px-44 pt-36 pb-52 gap-26 align-flex-start")}>
      <View style={classes("align-self-flex-end")}>
        <Logo width={vw(110)} />
      </View>
      <Highlight size={36}>푸시를 보내시겠습니까?</Highlight>
      <Base size={28} style={classes("lh-42")}>
        {"참불의사를 표현하지 않은\n클럽원에게 푸시를 보냅니다."}
      </Base>
      <Base size={28} color={palette.gray200} style={classes("lh-42")}>
        {"1회만 허용되므로\n신중히 결정하시기바랍니다."}
      </Base>
    </View>
  );
}
