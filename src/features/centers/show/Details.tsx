/*
 * Draws the text parts of a centre page from its record: the name with its badges, the contact and
 * price rows, the reporters and the facilities. The components hold no state and load nothing, so
 * what they show follows from their props alone. Facilities draws nothing when no value is known,
 * while Reporters leaves that test to its caller.
 */
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { picture } from "@/core/utils/images";
import { Base } from "@/ui/Base";
import { BigIcon } from "@/ui/icons/BigIcon";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { Picture } from "@/ui/media/Picture";

import { PartnerBadge } from "../shared/PartnerBadge";
import type { Center, CenterReporter } from "../types";
import { featuresOf } from "./page";

/**
 * The bundler replaces a required image with a numeric asset id, hence the type. It can do so only
 * when the path is a literal string.
 */
const lpsMark: number = require("@/assets/icons/lps-primary.png");
const reporterBadge: number = require("@/assets/icons/reporter.png");

/**
 * The name takes up the free width, which keeps the badges at the end of the row. Flags are
 * strings, and "F" would count as true, so they are compared with "T" instead of being tested
 * directly.
 */
export function NameRow({ center }: { center: Center }) {
  return (
    <View style={classes("flex-row align-center gap-20")}>
      <Base size={44} isBold role="heading" style={classes("flex")}>
        {center.center_name}
      </Base>
      {center.is_auth === "T" && (
        <View style={classes("align-center gap-6")}>
          <PartnerBadge width={88} height={46} />
          <Base size={20} color={palette.blue} aria-hidden>
            제휴볼링장
          </Base>
        </View>
      )}
      {center.is_lps === "T" && (
        <View style={classes("align-center gap-6")}>
          <Picture source={lpsMark} color="transparent" style={classes("w-46 h-46")} />
          <Base size={20} color={palette.blue}>
            자동기록
          </Base>
        </View>
      )}
    </View>
  );
}

/**
 * Because of "as const" each field is a literal type, so center[field] is known to be a string. A
 * new row needs just an entry here, as long as its field holds text.
 */
const details = [
  { icon: "tel", label: "전화번호", field: "tel" },
  { icon: "clock", label: "영업시간", field: "open_time" },
  { icon: "cost", label: "이용요금", field: "charge" },
  { icon: "shoes", label: "대화료", field: "rental" },
] as const;

/**
 * A row is drawn even when its text is empty, and its label then stands alone. The labels share
 * one width, so the values line up below each other.
 */
export function Details({ center }: { center: Center }) {
  return (
    <View style={classes("gap-22")}>
      {details.map(({ icon, label, field }) => (
        <View key={field} style={classes("flex-row gap-16")}>
          <SmallIcon type={icon} size={vw(30)} style={classes("mt-5")} />
          <Base size={26} isBold style={classes("w-116 lh-40")}>
            {label}
          </Base>
          <Base size={26} selectable color={palette.dark100} style={classes("flex lh-40")}>
            {center[field]}
          </Base>
        </View>
      ))}
    </View>
  );
}

/**
 * Two pills fit in a row: a 720-unit page with 30 of padding on each side leaves 660, and 320 + 16
 * + 320 takes 656. A long name is cut to one line, since the pill can't grow.
 */
export function Reporters({ reporters }: { reporters: CenterReporter[] }) {
  return (
    <View style={classes("flex-row flex-wrap gap-16")}>
      {reporters.map((reporter) => (
        <View
          key={reporter.member_idx}
          style={classes(
            "w-320 h-92 pl-12 pr-24 flex-row align-center gap-20 rounded-46 bg-slate50",
          )}
        >
          <View>
            <Picture source={picture(reporter)} style={classes("w-68 h-68 rounded-34")} />
            <Picture
              source={reporterBadge}
              label="리포터"
              fit="contain"
              color="transparent"
              style={classes("absolute right-n8 bottom-n2 w-30 h-30")}
            />
          </View>
          <Base size={26} isBold wordBreak numberOfLines={1}>
            {reporter.nick_name}
          </Base>
        </View>
      ))}
    </View>
  );
}

export function Facilities({ center }: { center: Center }) {
  const features = featuresOf(center);
  // Without this an empty strip with its two borders would be left on the page.
  if (features.length === 0) return null;

  // The index counts the features that are left, not the four possible ones. With a lane count of
  // "0" the lane type comes first, at index 0, and rightly gets no left border.
  return (
    <View style={classes("flex-row py-28 border-top-2 border-bottom-2 border-gray100")}>
      {features.map(({ type, label, value }, index) => (
        <View
          key={type}
          style={[
            classes("wp-25 align-center gap-6"),
            index > 0 && classes("border-left-2 border-gray100"),
          ]}
        >
          <BigIcon type={type} fill={palette.dark} />
          <Base isBold>{label}</Base>
          <Base color={palette.blue} style={classes("text-center")}>
            {value}
          </Base>
        </View>
      ))}
    </View>
  );
}
