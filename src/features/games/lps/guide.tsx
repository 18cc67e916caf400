/*
 * Shows static cards with hints on finding lane games, and the message for a lane without any. The
 * line icons are path strings drawn by Glyph, and Card sets an icon beside its text. Nothing here
 * fetches data or holds state; choosing between the hints and the message is left to the caller.
 */
import type { ReactNode } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { LpsAnimatedMark } from "@/features/records/shared/LpsAnimatedMark";
import { Base } from "@/ui/Base";
import { Drawing } from "@/ui/icons/Drawing";
import { ring } from "@/ui/icons/shapes";

/**
 * The handle runs from 21,21 to 28,28; like the other paths here it has to stay inside the 32 by
 * 32 grid that Glyph passes to Drawing.
 */
const magnifier = `${ring(14, 14, 9)}M21 21L28 28`;
const monitor =
  "M5 5H27A2 2 0 0 1 29 7V21A2 2 0 0 1 27 23H5A2 2 0 0 1 3 21V7A2 2 0 0 1 5 5ZM11 28H21M16 23V28M8 11L13 17M13 11L8 17M24 11L19 17";
const crossedSquare =
  "M10 3H22A7 7 0 0 1 29 10V22A7 7 0 0 1 22 29H10A7 7 0 0 1 3 22V10A7 7 0 0 1 10 3ZM11.5 11.5L20.5 20.5M20.5 11.5L11.5 20.5";

function Glyph({
  line,
  size = 52,
  color = palette.blue,
}: {
  line: string;
  size?: number;
  color?: string;
}) {
  return (
    <Drawing shapes={[{ line }]} grid={[32, 32]} width={vw(size)} height={vw(size)} color={color} />
  );
}

/** Stands in for the games until a lane is chosen. */
export function Guide() {
  // Line breaks are written as \n in string expressions, since JSX folds a newline in plain text
  // into a space.
  return (
    <>
      <Card icon={<Glyph line={magnifier} />}>
        <Base color={palette.red} isBold>
          {"이름을 입력하고\n이용하신 레인을 선택하시면\n"}
        </Base>
        해당 레인의 점수가 노출됩니다.
      </Card>
      <Card icon={<Glyph line={monitor} />}>
        {
          "볼링장 스코어링 보드의 점수가 그대로 노출되며,\n개인핸디점수에 따라\n클럽에 등록된 점수와 다를수 있습니다."
        }
      </Card>
      <Card icon={<LpsAnimatedMark size={52} />}>
        {"자동기록의 수정, 삭제와 별개로\n클럽 정모 기록은 유지됩니다."}
      </Card>
    </>
  );
}

function Card({ icon, children }: { icon: ReactNode; children: ReactNode }) {
  return (
    <View style={classes("flex-row align-center gap-24 p-26 rounded-20 bg-white")}>
      <View style={classes("w-88 h-88 rounded-20 flex-center bg-yellow")}>{icon}</View>
      <Base wordBreak style={classes("lh-36")}>
        {children}
      </Base>
    </View>
  );
}

export function NoGames() {
  return (
    <View style={classes("align-center gap-24 py-100")}>
      <Glyph line={crossedSquare} size={100} color={palette.gray600} />
      <Base size={28} color={palette.gray200} style={classes("text-center lh-42")}>
        {"해당 레인에 등록된\n점수가 없습니다."}
      </Base>
    </View>
  );
}
