/*
 * Lists the pin statements of one month under a header with the balance and two pickers.
 * HistoryList holds the year and month and passes them to useStatements, so a choice in either
 * picker changes what is asked for. The header only reports choices back. The caller supplies the
 * card and the empty view, which lets one list serve every tab.
 */
import { useState, type ReactElement } from "react";
import { View } from "react-native";

import { now } from "@/core/clock";
import { getBluePinInfo } from "@/core/store/slices/bluepinInfo";
import { useAppDispatch } from "@/core/store/store";
import { classes } from "@/core/styles";
import { SelectPicker } from "@/ui/fields/SelectPicker";
import { PagedList } from "@/ui/lists/PagedList";
import { Loader } from "@/ui/loading/Loader";

import { BluepinInfo } from "../shared/BluepinInfo";
import { type Statements, useStatements } from "./queries";

/**
 * The oldest year the picker offers.
 */
const FIRST_YEAR = 2023;

const months = Array.from({ length: 12 }, (_, index) => ({
  label: `${index + 1}월`,
  value: index + 1,
}));

/**
 * The type parameter ties the card to the tab, so renderCard receives the statement type belonging
 * to that tab's name.
 */
interface HistoryListProps<Tab extends keyof Statements> {
  tab: Tab;
  renderCard: (statement: Statements[Tab]) => ReactElement;
  empty: ReactElement;
}

/** One tab of the pin history: the balance, and the statements of a month. */
export function HistoryList<Tab extends keyof Statements>({
  tab,
  renderCard,
  empty,
}: HistoryListProps<Tab>) {
  const dispatch = useAppDispatch();
  const [year, setYear] = useState(() => now().getFullYear());
  // getMonth counts from 0, while the picker and the query count from 1: January is 0 + 1.
  const [month, setMonth] = useState(() => now().getMonth() + 1);
  const list = useStatements(tab, year, month);

  // The balance in the header is fetched along with the list. Only the list's refresh is returned,
  // so the caller does not wait for the balance.
  function refresh() {
    dispatch(getBluePinInfo());
    return list.refresh();
  }

  return (
    <PagedList
      testID={`history-${tab}`}
      list={list}
      renderItem={({ item }) => renderCard(item.statement)}
      empty={empty}
      skeleton={
        <View style={classes("mt-120 align-center")}>
          <Loader />
        </View>
      }
      ListHeaderComponent={
        <HistoryListHeader year={year} month={month} changeYear={setYear} changeMonth={setMonth} />
      }
      contentContainerStyle={classes("py-30")}
      onEndReachedThreshold={0.4}
      onRefresh={refresh}
    />
  );
}

interface HistoryListHeaderProps {
  year: number;
  month: number;
  changeYear: (year: number) => void;
  changeMonth: (month: number) => void;
}

function HistoryListHeader({ year, month, changeYear, changeMonth }: HistoryListHeaderProps) {
  const thisYear = now().getFullYear();
  // Newest first, with both ends included: in 2025 the length is 2025 - 2023 + 1 = 3, giving 2025,
  // 2024 and 2023. A clock set before 2023 gives an empty list.
  const years = Array.from({ length: thisYear - FIRST_YEAR + 1 }, (_, index) => ({
    label: `${thisYear - index}년`,
    value: thisYear - index,
  }));
  // The two pickers share one look and differ only in width.
  const look = (width: number) => ({
    input: classes(`w-${width} h-80 pl-32 rounded-40 border-bottom-0 bg-white`),
    iconContainer: classes("right-32"),
  });

  return (
    <View style={classes("mx-30")}>
      <BluepinInfo canCharge showWarning />
      <View style={classes("mt-30 flex-row justify-flex-end gap-10")}>
        <SelectPicker
          aria-label="연도"
          placeholder={null}
          items={years}
          value={year}
          fontSize={28}
          style={look(260)}
          onChange={changeYear}
        />
        <SelectPicker
          aria-label="월"
          placeholder={null}
          items={months}
          value={month}
          fontSize={28}
          style={look(200)}
          onChange={changeMonth}
        />
      </View>
    </View>
  );
}
