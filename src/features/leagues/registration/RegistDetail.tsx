/*
 * Lets a signed-in member look over their details, handicap and groups before going on to the
 * registration form. The route's id must resolve first, then the member guard must yield a user,
 * and after that the form data is loaded. Choices made here live in local state and are not handed
 * over: submitting replaces this screen with the form, which receives just the competition id.
 */
import type { StackScreenProps } from "@react-navigation/stack";
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { Platform, ScrollView } from "react-native";

import { goBackOrHome, replace } from "@/core/navigation/navigate";
import type { AuthUser } from "@/core/session/types";
import { useMemberGuard } from "@/core/session/useMemberGuard";
import { classes } from "@/core/styles";
import { FailedNotice } from "@/ui/lists/FailedNotice";

import type { LeagueStackRoutes } from "../routes";
import type { LeagueGroupOption } from "../types";
import { useLeagueId } from "../useLeagueId";
import { Agreement } from "./Agreement";
import { Card, Entrant, HandicapCard, type Declarations } from "./cards";
import { GroupOptions } from "./GroupOptions";
import { chosenIds, toggleAdditional, toggleMain } from "./options";
import { registFormQuery } from "./queries";

/**
 * Serves as the starting state of each visit. toggleAdditional copies what it changes, so one
 * visit's choices do not reach the next through this constant.
 */
const fixedOptions: LeagueGroupOption[] = [
  { id: 13, label: "D조 개인볼러(오전09:00 ~ 오전 11:00)" },
  { id: 14, label: "E조 개인볼러(오전09:00 ~ 오전 11:00)" },
].map((option) => ({ ...option, active: false, disabled: false, ended: false }));

export default function RegistDetail({
  route,
}: StackScreenProps<LeagueStackRoutes, "RegistDetail">) {
  const id = useLeagueId(route.params?.leagueId);
  // The key remounts everything below when the id changes, so choices made for one competition are
  // not carried to another.
  return id ? <Gate key={id} id={id} title={route.params.title} /> : null;
}

interface DetailProps {
  id: number;
  title?: string;
}

function Gate(props: DetailProps) {
  const user = useMemberGuard("로그인이 필요한 서비스입니다.", goBackOrHome);
  // Detail mounts once there is a user, which lets it take its starting declarations straight from
  // that record.
  return user ? <Detail {...props} user={user} /> : null;
}

function Detail({ id, title, user }: DetailProps & { user: AuthUser }) {
  const { data: form, isLoadingError, error, refetch } = useQuery(registFormQuery(id));
  // Stays undefined until the first choice, so `main` shows the groups as loaded. State
  // initialised from `form` would have kept the empty list of the first render.
  const [changedMain, setMain] = useState<LeagueGroupOption[]>();
  const [additional, setAdditional] = useState(fixedOptions);
  const [declared, setDeclared] = useState<Declarations>(user);
  const main = changedMain ?? form?.groups ?? [];

  function chooseMain(option: LeagueGroupOption) {
    // toggleMain would clear a chosen group on a second tap; the check prevents that here, so a
    // tap can move the choice but not remove it.
    if (!option.active) setMain(toggleMain(main, option));
  }

  // The fixed options are no groups of this competition, so only the form itself can register.
  const goToForm = () => replace(["LeagueNavigation", "Regist"], { competitionId: id });

  // True just when the first load failed; a failed refetch with data at hand leaves the form on
  // screen.
  if (isLoadingError) return <FailedNotice error={error} onRetry={() => void refetch()} />;
  return (
    <ScrollView
      bounces={Platform.OS === "android"}
      style={classes("flex bg-sky100")}
      contentContainerStyle={classes("f-1 px-30 pt-20 gap-20")}
    >
      <Entrant title={title} user={user} average={form?.average} />
      <HandicapCard value={declared} onChange={(value) => setDeclared(value)} />
      <Card title="⌚ 그룹(조)를 선택해주세요.">
        <GroupOptions options={main} hidesReasons onPress={chooseMain} />
        <GroupOptions
          caption="중복선택가능"
          options={form ? additional : []}
          onPress={(option) => setAdditional(toggleAdditional(additional, option))}
        />
      </Card>
      <Agreement
        competitionId={id}
        hasGroup={chosenIds(main).length > 0}
        isSquare
        onSubmit={goToForm}
      />
    </ScrollView>
  );
}
