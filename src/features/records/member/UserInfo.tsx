/*
 * Shows whose page it is, with the actions that suit the viewer: sharing on one's own page, chat
 * and follow on anybody else's. Each button is a component of its own that holds the ref or
 * mutation it needs, so those exist only where the button is drawn. The follow state is not kept
 * here but read from the `member` passed in, so the button changes when that data does.
 */
import { useRef } from "react";
import { View } from "react-native";

import type { ShownMember } from "@/core/member/types";
import { palette } from "@/core/palette";
import { askToSignIn } from "@/core/session/askToSignIn";
import { useUser } from "@/core/session/useAuth";
import { classes, vw } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { asset, picture } from "@/core/utils/images";
import { isActiveReporter, isSuperAdmin } from "@/core/utils/people";
import { toFlag } from "@/core/wire";
import { MemberModal, type MemberModalHandle } from "@/features/chats/shared/MemberModal";
import { Base } from "@/ui/Base";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";
import { Picture } from "@/ui/media/Picture";
import { ScaleButton } from "@/ui/ScaleButton";
import { ShareModal, type ShareHandle } from "@/ui/share/ShareModal";

import { useFollow } from "../shared/queries";

/** The profile header of a member's page. */
export function UserInfo({ member }: { member: ShownMember | undefined }) {
  // For a guest the id is undefined and matches no member, so guests see the chat and follow
  // buttons too.
  const user = useUser();
  // The block's height of 80 and its margins of 22 above and below add up to 124, the height of
  // the loaded row, so what follows does not move when the profile arrives.
  if (!member) {
    return <View style={classes("h-80 mx-30 my-22 rounded-20 bg-slate50 opacity-0.7")} />;
  }
  return (
    <View style={classes("flex-row align-center h-124 px-30 gap-18")}>
      <ProfilePicture member={member} />
      <Base size={30} isBold wordBreak numberOfLines={1}>
        {member.member_name}({member.nick_name})
      </Base>
      {user?.member_idx === member.member_idx ? (
        <ShareButton member={member} />
      ) : (
        <>
          <ChatButton member={member} />
          <FollowButton member={member} />
        </>
      )}
    </View>
  );
}

const reporterBadge: number = require("@/assets/icons/reporter.png");

/**
 * The reporter test comes first: a member who is both reporter and super admin gets the green ring
 * and the badge, not the blue ring.
 */
function ProfilePicture({ member }: { member: ShownMember }) {
  const isReporter = isActiveReporter(member);
  const ring = isReporter
    ? "border-3 border-green"
    : isSuperAdmin(member) && "border-3 border-blue";
  return (
    <View>
      <Picture source={picture(member)} isUrgent style={classes(`w-62 h-62 rounded-31 ${ring}`)} />
      {isReporter && (
        <Picture
          source={reporterBadge}
          color="transparent"
          label="리포터"
          style={classes("position-absolute w-35 h-28 right-n10 bottom-n6")}
        />
      )}
    </View>
  );
}

/**
 * The sheet is opened through its ref, so opening it renders nothing here. For the image `||` is
 * used and not `??`, so that an empty picture name falls back to the default as well as a missing
 * one.
 */
function ShareButton({ member }: { member: ShownMember }) {
  const sheet = useRef<ShareHandle>(null);
  return (
    <>
      <ScaleButton
        aria-label="공유하기"
        hitSlop={10}
        style={classes("ml-auto")}
        onPress={() => sheet.current?.setVisible(true)}
      >
        <DefaultIcon type="share" fill={palette.black} />
      </ScaleButton>
      <ShareModal
        ref={sheet}
        title={member.nick_name}
        imageURL={asset(member.picture || "profile.jpg")}
        redirect="member/detail"
        redirectParams={{ member_idx: member.member_idx }}
      />
    </>
  );
}

/**
 * Works like the share button: the popup is mounted along with it and opened through the ref,
 * which is null until then.
 */
function ChatButton({ member }: { member: ShownMember }) {
  const popup = useRef<MemberModalHandle>(null);
  return (
    <>
      <ScaleButton
        aria-label="1:1 채팅 신청"
        hitSlop={10}
        style={classes("w-54 h-44 flex-center")}
        onPress={() => popup.current?.showApplyChatModal()}
      >
        <DefaultIcon type="chat" size={vw(44)} fill={palette.blue} />
      </ScaleButton>
      <MemberModal ref={popup} member={member} applicable />
    </>
  );
}

/**
 * The server's flags are the letters "T" and "F", so they are compared as text; a plain truth test
 * would take "F" for yes.
 */
function FollowButton({ member }: { member: ShownMember }) {
  const user = useUser();
  const follow = useFollow(member);
  const isFollowing = member.is_follow === "T";

  // Guests are stopped first, as following needs an account. A refusal blocks only the start of
  // following: a member with `is_followable` "F" who is already followed can still be unfollowed.
  // The mutation receives the state wanted, not the present one, so "T" now sends the flag for
  // false.
  function toggleFollow() {
    if (!user) {
      askToSignIn();
    } else if (!isFollowing && member.is_followable === "F") {
      flash("팔로우를 거부한 회원입니다.");
    } else {
      follow.mutate(toFlag(!isFollowing));
    }
  }

  // The colours swap with the state: filled blue invites to follow, and a white button with a blue
  // border undoes it.
  return (
    <ScaleButton
      onPress={toggleFollow}
      hitSlop={8}
      style={classes(
        `w-120 h-60 rounded-10 flex-center ml-auto border-2 border-blue ${isFollowing ? "bg-white" : "bg-blue"}`,
      )}
    >
      <Base size={22} color={isFollowing ? palette.blue : palette.white}>
        {isFollowing ? "팔로우취소" : "팔로우"}
      </Base>
    </ScaleButton>
  );
}
