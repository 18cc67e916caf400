import { classes } from "@/core/styles";
import { getLessonImage, picture } from "@/core/utils/images";
import { Picture } from "@/ui/media/Picture";

interface TeacherPictureProps {
  path?: string | null;
  /** In design units. */
  size: number;
  /** The size to ask the image host for. */
  pixels: number;
}

export function TeacherPicture({ path, size, pixels }: TeacherPictureProps) {
  return (
    <Picture
      source={getLessonImage({ path, w: pixels, h: pixels })}
      fallback={picture()}
      style={classes(`w-${size} h-${size} rounded-${size / 2}`)}
    />
  );
}
