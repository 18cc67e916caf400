/*
 * Draws one picture no wider than the content, pressable when it has a link. Its shape comes from
 * the measured size, else from the width and height in the markup, else it is 4:3. Each load
 * stores the measured size by address in a map that outlives the component.
 */
import { useState } from "react";
import { Pressable } from "react-native";

import { asset } from "@/core/utils/images";

import { Picture } from "../media/Picture";
import type { PictureBlock } from "./blocks";
import { followLink } from "./followLink";

interface Size {
  width: number;
  height: number;
}

/** Sizes of pictures seen before, so that a body opened again doesn't move while it loads. */
const seen = new Map<string, Size>();

interface HtmlPictureProps {
  picture: PictureBlock;
  contentWidth: number;
}

export function HtmlPicture({ picture, contentWidth }: HtmlPictureProps) {
  const { source, label, link } = picture;
  const address = source.startsWith("data:") ? source : asset(source);
  const [natural, setNatural] = useState(seen.get(address));

  const given =
    picture.width && picture.height ? { width: picture.width, height: picture.height } : undefined;
  const shape = natural ?? given ?? { width: 4, height: 3 };
  // The markup's width goes before the measured one. With 800 in the markup, a content of 350 and
  // a natural size of 800 by 400, it is drawn 350 by 175.
  const width = Math.min(picture.width ?? natural?.width ?? contentWidth, contentWidth);

  const image = (
    <Picture
      source={address}
      label={label}
      fit="contain"
      color={natural ? "transparent" : "slate50"}
      style={{ width, height: (width * shape.height) / shape.width }}
      onLoad={(size) => {
        seen.set(address, size);
        setNatural(size);
      }}
    />
  );
  if (!link) return image;
  return (
    <Pressable role="link" aria-label={label ?? link} onPress={() => followLink(link)}>
      {image}
    </Pressable>
  );
}
