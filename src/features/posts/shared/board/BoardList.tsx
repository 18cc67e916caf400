import type { FlashListRef } from "@shopify/flash-list";
import { useRef, useState, type ComponentProps, type ReactElement, type ReactNode } from "react";
import { View, type StyleProp, type ViewStyle } from "react-native";

import { AdManagerBanner, type BannerPlace } from "@/core/ads/AdManagerBanner";
import { classes } from "@/core/styles";
import { createSignal } from "@/core/utils/signal";
import { FloatingActions } from "@/ui/lists/FloatingActions";
import { GoToSearch } from "@/ui/lists/GoToSearch";
import { PagedList } from "@/ui/lists/PagedList";
import { useFloatingFooter, useScrollActions } from "@/ui/lists/useScrollActions";

type ListProps<Row> = ComponentProps<typeof PagedList<Row>>;

interface BoardListProps<Row> extends Omit<
  ListProps<Row>,
  "empty" | "ref" | "onScroll" | "ListHeaderComponent"
> {
  empty?: string | ReactElement;
  /** With it, the search box stands at the top. */
  onSearch?: () => void;
  /** Between the search box and the banner. */
  filter?: ReactNode;
  banner?: BannerPlace;
  headerStyle?: StyleProp<ViewStyle>;
  /** With it, "글쓰기" floats over the list. */
  onWrite?: () => void;
  /** In place of "글쓰기". */
  writeLabel?: string;
  /** When the floating buttons make room for the rows. */
  hidesButtons?: "scrolling-down" | "scrolling-down-and-at-end" | "never";
}

/**
 * The list of every board. Its screen loads the rows with `useBoardPosts` and, if others may change
 * them, adds `useBoardReload`: see `FreesIndex`.
 */
export function BoardList<Row>({
  empty = "게시물이 없습니다.",
  onSearch,
  filter,
  banner,
  headerStyle,
  onWrite,
  writeLabel,
  hidesButtons = "scrolling-down",
  ...paged
}: BoardListProps<Row>) {
  const flashList = useRef<FlashListRef<Row>>(null);
  const actions = useScrollActions();
  const floating = useFloatingFooter();
  const [always] = useState(() => createSignal(true));

  const buttons = {
    "scrolling-down": { shown: actions.createButton, onScroll: actions.onScroll, fade: 400 },
    "scrolling-down-and-at-end": { shown: floating.footer, onScroll: floating.onScroll, fade: 300 },
    never: { shown: always, onScroll: undefined, fade: 0 },
  }[hidesButtons];

  const header = (
    <View style={[classes("gap-20 pt-20 pb-10"), headerStyle]}>
      {onSearch && <GoToSearch onPress={onSearch} />}
      {filter}
      {banner && <AdManagerBanner location={banner} />}
    </View>
  );

  return (
    <View style={classes("flex")}>
      <PagedList
        contentContainerStyle={classes("px-30")}
        {...paged}
        ref={flashList}
        empty={empty}
        onScroll={buttons.onScroll}
        ListHeaderComponent={onSearch || filter || banner ? header : null}
      />
      <FloatingActions
        shown={buttons.shown}
        duration={buttons.fade}
        onCreate={onWrite}
        createLabel={writeLabel}
        onTop={() => flashList.current?.scrollToTop({ animated: true })}
      />
    </View>
  );
}
