/*
 * Builds the special pages whose content is split into tabs that look like pills. A page turns its
 * data into pills, each a title with optional content, and `PillTabs` renders them and colours the
 * active one. `SpecialPost1` uses it directly, while the other two pages go through `TabCard`,
 * which adds a white card and pills of fixed width.
 */
import { useState, type ReactNode } from "react";
import { View } from "react-native";

import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Tab } from "@/ui/tabs/Tab";
import { Tabs } from "@/ui/tabs/Tabs";

import { opening, secondSeason } from "./guides";
import { Cover, Poster } from "./Poster";
import { regions, type Winner } from "./winners";

/**
 * The position in the array identifies a pill: `first`, the active state and the React keys all go
 * by index.
 */
interface Pill {
  title: string;
  /**
   * In design units. `TabCard` builds a class from it, so its pills need one; those of
   * `SpecialPost1` get their width from padding instead.
   */
  width?: number;
  content?: ReactNode;
}

interface PillTabsProps {
  pills: readonly Pill[];
  /**
   * Counted from 0, so 1 opens the second pill.
   */
  first: number;
  titleSize: number;
  /** Between the pills and the content, in design units. */
  gap: number;
  /**
   * Gives the classes of one pill. `pill` is undefined if the index of a tab has no entry in
   * `pills`.
   */
  classesOf: (isActive: boolean, pill?: Pill) => string;
}

function PillTabs({ pills, first, titleSize, gap, classesOf }: PillTabsProps) {
  // Kept here to style the pills. It starts from the same index that marks the active `Tab`, so
  // colour and content agree at first, and `onChange` updates it afterwards. A later change of
  // `first` does not move it.
  const [active, setActive] = useState(first);
  return (
    <Tabs
      activeLineColor="transparent"
      containerStyles={classes("flex-wrap gap-12 mx-0 px-24 border-bottom-0")}
      tabStyles={(index) => classes(`mx-0 ${classesOf(index === active, pills[index])}`)}
      titleSize={titleSize}
      titleBold={(index) => index === active}
      titleStyle={(index) => classes(index === active ? "text-white" : "text-dark100")}
      contentStyles={classes(`mt-${gap}`)}
      onChange={setActive}
    >
      {pills.map(({ title, content }, index) => (
        <Tab key={index} title={title} active={index === first}>
          {content}
        </Tab>
      ))}
    </Tabs>
  );
}

/**
 * Clips its content to the rounded corners and leaves the page to choose only the pills and the
 * one that opens.
 */
function TabCard({ pills, first }: Pick<PillTabsProps, "pills" | "first">) {
  return (
    <View style={classes("p-30 bg-gray100")}>
      <View style={classes("py-36 rounded-20 overflow-hidden bg-white")}>
        <PillTabs
          pills={pills}
          first={first}
          titleSize={24}
          gap={50}
          classesOf={(isActive, pill) =>
            `h-70 w-${pill?.width} px-0 rounded-8 bg-${isActive ? "blue" : "gray100"}`
          }
        />
      </View>
    </View>
  );
}

/**
 * `first` is 1, so the page opens on the second entry. Moving entries in `pills` changes which one
 * that is.
 */
export function SpecialPost1() {
  const pills = [
    { title: "#가입토브린", content: <Poster guide={opening.register} /> },
    { title: "#기록토브린", content: <Poster guide={opening.record} /> },
    { title: "" },
    { title: "#클럽토브린", content: <Poster guide={opening.club} /> },
    { title: "#토브린다이어리", content: <Poster guide={opening.diary} /> },
    { title: "" },
    { title: "#명예토브린  #인스타토브린  #구독토브린", content: <Poster guide={opening.honor} /> },
  ];
  return (
    <>
      <Cover
        height={624}
        panel={["pins", "반가워요, 토브린입니다", "일곱 가지 오픈 선물을 준비했어요"]}
      />
      <View style={classes("h-40")} />
      <PillTabs
        pills={pills}
        first={1}
        titleSize={28}
        gap={64}
        classesOf={(isActive) =>
          `h-75 px-32 rounded-38 border-2 ${isActive ? "bg-red border-red" : "border-gray300"}`
        }
      />
    </>
  );
}

/**
 * Keyed by index, since neither name nor number is certain to be unique. The list is neither
 * sorted nor filtered here, so the index stays with its row.
 */
function Winners({ list }: { list: readonly Winner[] }) {
  return (
    <View role="list" style={classes("px-50")}>
      {list.map(({ name, number, center_name }, index) => (
        <View key={index} role="listitem" style={classes("h-54 flex-row align-flex-end")}>
          <Base size={32} isBold style={classes("w-95")}>
            {name}
          </Base>
          <Base style={classes("nw-55 ml-28")}>{number}</Base>
          <Base style={classes("ml-55")}>{center_name}</Base>
        </View>
      ))}
    </View>
  );
}

export function SpecialPost3() {
  // Takes `list` out of a region and puts the rendered rows in its place; title and width remain
  // and make the region a `Pill`.
  const pills = regions.map(({ list, ...pill }) => ({ ...pill, content: <Winners list={list} /> }));
  return (
    <>
      <Cover
        height={900}
        panel={["trophy", "당첨을\n축하합니다", "이름과 휴대폰 번호 뒷자리를 확인하세요"]}
      />
      <TabCard pills={pills} first={0} />
    </>
  );
}

export function SpecialPost5() {
  // The guides are swapped for rendered posters in the same way as the lists of `SpecialPost3`.
  // Longer titles carry larger widths, so a changed title may need a new one.
  const pills = [
    { title: "#토브린다이어리", width: 210, guide: secondSeason.diary },
    { title: "#기록토브린", width: 150, guide: secondSeason.record },
    { title: "#인스타토브린", width: 170, guide: secondSeason.insta },
    { title: "#로또토브린", width: 150, guide: secondSeason.lotto },
    { title: "#가입토브린", width: 150, guide: secondSeason.register },
    { title: "#라이브토브린", width: 170, guide: secondSeason.live },
  ].map(({ guide, ...pill }) => ({ ...pill, content: <Poster guide={guide} /> }));
  return (
    <>
      <Cover
        height={900}
        color="blue"
        panel={["gift", "해시태그 이벤트\n시즌 2", "여섯 가지 가운데 마음에 드는 것을 고르세요"]}
      />
      <TabCard pills={pills} first={1} />
    </>
  );
}
