/*
 * Shows the member two tabs: a form for a new inquiry and the paged list of earlier ones. A
 * successful save in the form moves on to the list through the handle of the tabs.
 */
import { useRef, useState } from "react";

import { palette } from "@/core/palette";
import { useMemberGuard } from "@/core/session/useMemberGuard";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { PagedList } from "@/ui/lists/PagedList";
import { SLOW_REFRESH } from "@/ui/lists/useRefreshing";
import { Tab } from "@/ui/tabs/Tab";
import { Tabs, type TabsHandle } from "@/ui/tabs/Tabs";

import { EmptyTray, RowLine } from "../listPieces";
import { QaCard } from "./QaCard";
import { QaForm } from "./QaForm";
import { useInquiries } from "./queries";

/**
 * Position of the list among the tabs below, counted from 0. It has to follow when their order
 * changes.
 */
const LIST_TAB = 1;

/**
 * The tabs are a component of their own, so the list is not requested until the guard has returned
 * a member.
 */
export function Index() {
  return useMemberGuard("로그인 후 이용해주세요.") ? <InquiryTabs /> : null;
}

function InquiryTabs() {
  const list = useInquiries();
  const tabs = useRef<TabsHandle>(null);
  // Follows the tab that `Tabs` reports and serves the look of the titles. It starts at 0 to agree
  // with the tab marked `active`.
  const [selected, setSelected] = useState(0);

  return (
    <Tabs
      ref={tabs}
      onChange={setSelected}
      titleSize={36}
      titleBold={(index) => index === selected}
      titleStyle={(index) => ({ color: index === selected ? palette.black : palette.gray200 })}
      activeLineColor="transparent"
      containerStyles={classes("mx-0 px-14 border-bottom-0")}
      tabStyles={classes("mx-0")}
      contentStyles={classes("flex")}
    >
      <Tab active title="1:1문의하기">
        <QaForm callback={() => tabs.current?.tab(LIST_TAB)} />
      </Tab>
      <Tab title="나의 문의 내역">
        <PagedList
          list={list}
          renderItem={({ item }) => <QaCard inquiry={item} />}
          ItemSeparatorComponent={RowLine}
          minRefreshTime={SLOW_REFRESH}
          empty={
            <EmptyTray>
              <Base size={28} isBold color={palette.stone700}>
                문의한 내역이 없습니다.
              </Base>
              <Base color={palette.gray200} style={classes("text-center lh-38")}>
                {"궁금하신 내용을 1:1문의에 남겨주시면\n담당자가 신속하게 확인후 답변드리겠습니다."}
              </Base>
            </EmptyTray>
          }
        />
      </Tab>
    </Tabs>
  );
}
