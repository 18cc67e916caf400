/*
 * Shows a teacher in one row, with the picture at the left and the name over an optional centre.
 * The picture and the name share `onPress`, while the centre has a handler of its own. The picture
 * is kept out of accessibility and tab focus, so the same link isn't met twice.
 */
import { Pressable, View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Touch } from "@/ui/Touch";

import { TeacherPicture } from "./TeacherPicture";

interface TeacherLineProps {
  name: string;
  avatar?: string | null;
  /** Follows the name: "강사", "강사님". */
  suffix: string;
  /** In pixels: what the image host is asked for. */
  pictureSize?: number;
  /**
   * Without it the picture is disabled and the name is plain text.
   */
  onPress?: () => void;
  center?: { name: string; onPress: () => void };
}

/** The teacher's picture and name, with the centre under the name. */
export function TeacherLine(props: TeacherLineProps) {
  const { name, avatar, suffix, pictureSize = 80, onPress, center } = props;
  // A plain `View` gives no press feedback, so a name that leads nowhere doesn't look like a link.
  const Link = onPress ? Touch : View;
  return (
    <View style={classes("flex-row align-center gap-20 flex-shrink")}>
      <Pressable accessible={false} tabIndex={-1} disabled={!onPress} onPress={onPress}>
        <TeacherPicture path={avatar} size={80} pixels={pictureSize} />
      </Pressable>
      <View style={classes("flex-shrink gap-4")}>
        <Link onPress={onPress}>
          <Base size={24} numberOfLines={1}>
            <Base size={30} isBold>
              {name}
            </Base>
            {` ${suffix}`}
          </Base>
        </Link>
        {center && (
          <Touch onPress={center.onPress}>
            <Base color={palette.gray200} numberOfLines={2}>
              {center.name}
            </Base>
          </Touch>
        )}
      </View>
    </View>
  );
}
