/*
 * Loads all records of the member in one query and narrows them in memory by two choices kept
 * here, a tab and a year. Changing either sends no request: tabs, years and the visible records
 * are worked out from the same answer at each render. The list component draws the result and
 * reports a newly picked year back.
 */
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { ScrollView, View } from "react-native";

import { now } from "@/core/clock";
import { classes } from "@/core/styles";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { Tab } from "@/ui/tabs/Tab";
import { Tabs } from "@/ui/tabs/Tabs";

import { CardsSkeleton } from "../CardsSkeleton";
import { allRecordsQuery } from "../queries";
import { filtered, tabsOf, yearsOf } from "./filter";
import { RecordList } from "./RecordList";

/** All records of the signed-in member, by club or practice and by year. */
export default function RecordsIndex() {
  const { data: records, isLoadingError, error, refetch } = useQuery(allRecordsQuery());
  // The initialiser runs once, so this year stays the same while the screen is mounted, even past
  // New Year.
  const [thisYear] = useState(() => String(now().getFullYear()));
  // Holds a tab's id and not its index, so it still means the same club after a refetch adds a tab
  // before it.
  const [filterBy, setFilterBy] = useState("all");
  const [year, changeYear] = useState(thisYear);

  if (isLoadingError) return <FailedNotice error={error} onRetry={() => void refetch()} />;
  if (!records) return <CardsSkeleton height={236} />;

  const tabs = tabsOf(records);
  // The list's key joins both choices, as in "9 2023", so changing either mounts a new list that
  // starts at the top with no record selected. Its refresh uses throwOnError because refetch
  // otherwise resolves even when the request fails.
  return (
    <View style={classes("flex bg-slate50")}>
      <View style={classes("bg-white")}>
        <ScrollView horizontal showsHorizontalScrollIndicator={false}>
          <View>
            <Tabs
              // The index of the selected tab changes with the list of tabs.
              key={tabs.map(({ id }) => id).join()}
              containerStyles={classes("mx-0 px-0 border-bottom-0")}
              tabStyles={classes("mx-0 px-30")}
              onChange={(index) => setFilterBy(tabs[index]?.id ?? "all")}
            >
              {tabs.map(({ id, title }) => (
                <Tab key={id} title={title} active={id === filterBy} />
              ))}
            </Tabs>
          </View>
        </ScrollView>
      </View>
      <RecordList
        key={`${filterBy} ${year}`}
        records={filtered(records, filterBy, year)}
        years={yearsOf(records, thisYear, year)}
        year={year}
        changeYear={changeYear}
        onRefresh={() => refetch({ throwOnError: true })}
      />
    </View>
  );
}
