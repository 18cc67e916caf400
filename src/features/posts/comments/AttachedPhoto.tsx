import { ActivityIndicator, View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { asset } from "@/core/utils/images";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";
import { Picture } from "@/ui/media/Picture";
import { Touch } from "@/ui/Touch";

interface AttachedPhotoProps {
  /** The path on the image host; none while the upload runs. */
  image?: string;
  /** The photo on the phone, shown pale meanwhile. */
  localPath?: string;
  onRemove?: () => void;
}

/** The dark strip above the input bar. */
export function AttachedPhoto({ image, localPath, onRemove }: AttachedPhotoProps) {
  return (
    <View style={[classes("h-250 flex-center"), { backgroundColor: "rgba(0, 0, 0, 0.6)" }]}>
      <Picture
        source={image ? asset(image, { w: 480 }) : localPath}
        label={image ? "첨부한 사진" : undefined}
        style={classes(`w-160 h-160 rounded-20 ${image ? "" : "opacity-0.5"}`)}
      />
      {image ? (
        <Touch
          aria-label="첨부한 사진 삭제"
          hitSlop={vw(20)}
          style={classes("absolute top-20 right-24")}
          onPress={onRemove}
        >
          <DefaultIcon type="times" size={vw(36)} fill={palette.white} />
        </Touch>
      ) : (
        <ActivityIndicator
          color={palette.white}
          aria-label="사진을 올리는 중"
          style={classes("absolute")}
        />
      )}
    </View>
  );
}
