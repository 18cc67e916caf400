/*
 * Takes the entry for a league in three layers. The outer one finds the league's id and whether
 * pre-registration is open, the next lets only signed-in and certified users pass, and the
 * innermost loads the data and holds the form. What is shown combines the groups from the server
 * with the user's own changes. Submitting sends both the full declaration and the part that was
 * touched; success opens the confirmation modal through the store, and failure reloads the groups.
 */
import { useIsFocused } from "@react-navigation/native";
import type { StackScreenProps } from "@react-navigation/stack";
import { useQuery } from "@tanstack/react-query";
import { useEffect, useEffectEvent, useState } from "react";
import { Keyboard, Platform, View } from "react-native";

import { now } from "@/core/clock";
import { useDraft } from "@/core/navigation/drafts";
import { goBackOrHome } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { useCertifications } from "@/core/prompts/useCertifications";
import type { AuthUser } from "@/core/session/types";
import { useMemberGuard } from "@/core/session/useMemberGuard";
import { modalShow } from "@/core/store/slices/leagueRegistConfirmModal";
import { updateTermAgree } from "@/core/store/slices/leagueTermAgreeUpdateReducer";
import { useAppDispatch } from "@/core/store/store";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { Base } from "@/ui/Base";
import { FormPage } from "@/ui/fields/FormPage";
import { FailedNotice } from "@/ui/lists/FailedNotice";

import { Input } from "../Input";
import { leagueQuery } from "../queries";
import type { LeagueStackRoutes } from "../routes";
import { isPreRegistOpen } from "../show/rules";
import type { LeagueGroupOption } from "../types";
import { useLeagueId } from "../useLeagueId";
import { Agreement } from "./Agreement";
import { Card, Entrant, HandicapCard, type Declarations } from "./cards";
import { GroupOptions } from "./GroupOptions";
import { chosenIds, keepChoice, toggleAdditional, toggleMain } from "./options";
import { registFormQuery, useSubmitRegist, type Declared } from "./queries";
import { RegistConfirmModal } from "./RegistConfirmModal";

export default function Regist({ route }: StackScreenProps<LeagueStackRoutes, "Regist">) {
  // The parameters may be missing altogether, and the league may be named in either of two ways,
  // of which `competitionId` goes first.
  const { competitionId, leagueId, preRegistStartAt, preRegistEndAt } = route.params ?? {};
  const id = useLeagueId(competitionId ?? leagueId);
  // Judged at the time of a render, so passing the start or the end of the period shows only with
  // the next one.
  const isPreRegist = isPreRegistOpen({ preRegistStartAt, preRegistEndAt }, now());
  // The key mounts everything anew when the id changes, so groups and text entered for one league
  // don't carry over to another.
  return (
    <View style={classes("flex bg-sky100")}>
      {id ? <Gate key={id} id={id} isPreRegist={isPreRegist} /> : null}
    </View>
  );
}

interface FormProps {
  id: number;
  isPreRegist: boolean;
}

/** A link leads here past the buttons that ask for the sign-in and the certification. */
function Gate(props: FormProps) {
  const user = useMemberGuard("로그인이 필요한 서비스입니다.", goBackOrHome);
  const { check, open } = useCertifications();
  // Requires focus, because a screen lying under another must not navigate. Gaining focus renders
  // again, and so repeats the check after the user has been elsewhere.
  const mustCertify = useIsFocused() && user !== undefined && !check();

  // An effect event sees the current `open` without being a dependency, so the effect below runs
  // when `mustCertify` changes and not whenever a function is new. Going back comes first, so that
  // it removes this screen and not the one `open` may bring up.
  const askToCertify = useEffectEvent(() => {
    goBackOrHome();
    open();
  });
  useEffect(() => {
    if (mustCertify) askToCertify();
  }, [mustCertify]);

  // Renders nothing while the user is being sent away, and gives the form a user that is certain
  // to exist.
  return user && check() ? <Form {...props} user={user} /> : null;
}

function Form({ id, isPreRegist, user }: FormProps & { user: AuthUser }) {
  const dispatch = useAppDispatch();
  const league = useQuery(leagueQuery(id));
  const form = useQuery(registFormQuery(id));
  const save = useSubmitRegist(id);
  // Undefined until the first tap, unlike an empty list. That is how an untouched choice is told
  // from a changed one, both here and for the draft below.
  const [changedMain, setMain] = useState<LeagueGroupOption[]>();
  const [changedAdditional, setAdditional] = useState<LeagueGroupOption[]>();
  const [preRegistText, setPreRegistText] = useState("");
  // Names may repeat, as each keystroke adds one.
  const [touched, setTouched] = useState<(keyof Declared)[]>([]);
  // Starts from the user's profile: a missing player type becomes "A", and anything but "T" counts
  // as not disabled.
  const [declared, setDeclared] = useState<Declarations>({
    player_type: user.player_type || "A",
    is_disabled_person: user.is_disabled_person === "T" ? "T" : "F",
  });

  useDraft(touched.length > 0 || changedMain !== undefined || changedAdditional !== undefined);
  // Leaving the form withdraws the agreement to the terms; the payment opens on top of it.
  useEffect(() => () => void dispatch(updateTermAgree(false)), [dispatch]);

  // Worked out again at each render from the latest groups and the user's changes, so a reload
  // after a failed submission takes effect without further steps. Until the groups arrive the list
  // is empty.
  const main = keepChoice(form.data?.groups ?? [], changedMain);
  const additional = keepChoice(form.data?.groupsAdditional ?? [], changedAdditional);
  // Main and additional groups are submitted as one list.
  const groupIds = chosenIds([...main, ...additional]);

  const touch = (name: keyof Declared) => setTouched((names) => [...names, name]);

  function submitRegist() {
    // The button is already disabled without a group; this keeps the rule even if the function is
    // called in another way.
    if (!groupIds.length) return flash("그룹(조)을 선택해주세요.");
    Keyboard.dismiss();
    // Turns the "T" and "F" of the profile into a boolean and takes on the names the submission
    // uses.
    const fields = {
      isDisabledPerson: declared.is_disabled_person === "T",
      playerType: declared.player_type ?? "A",
      preRegistText,
    };
    // Repeated names collapse here: a player type tapped twice and set to "A" gives `{ playerType:
    // "A" }`. Values come from `fields`, so the last state counts, even if it equals the first.
    const changed = Object.fromEntries(touched.map((name) => [name, fields[name]]));
    // The average falls back to 0 if the form's data has none.
    save.mutate(
      { groupIds, average: form.data?.average ?? 0, declared: fields, changed },
      {
        // Opens `RegistConfirmModal`, which is rendered at the end of this form and stays there on
        // success.
        onSuccess: () => dispatch(modalShow()),
        // A group may have become full.
        onError: () => void form.refetch(),
      },
    );
  }

  // Reloads both queries, since the same button serves a failure of either.
  function retry() {
    void league.refetch();
    void form.refetch();
  }

  // Without the league there is nothing to show but the failure, or nothing at all while it loads.
  // A failure of the groups is shown inside their card instead, so the rest of the form remains
  // usable.
  if (!league.data)
    return league.isError ? <FailedNotice error={league.error} onRetry={retry} /> : null;

  return (
    <>
      <FormPage
        bounces={Platform.OS === "android"}
        contentContainerStyle={classes("f-1 px-30 pt-20 gap-20")}
      >
        <Entrant title={league.data.title} user={user} average={form.data?.average} />
        <HandicapCard
          value={declared}
          onChange={(value, tapped) => {
            // `value` is the whole declaration, while `tapped` names the one field that changed;
            // only that one is recorded as touched, under its name in the submission.
            setDeclared(value);
            touch(tapped === "player_type" ? "playerType" : "isDisabledPerson");
          }}
        />
        <Card title="⌚ 그룹(조)를 선택해주세요.">
          {form.isError && !form.data && <FailedNotice error={form.error} onRetry={retry} />}
          <GroupOptions
            options={main}
            scale={0.98}
            onPress={(option) => setMain(toggleMain(main, option))}
          />
          {additional.length > 0 && (
            <GroupOptions
              caption="중복선택가능"
              options={additional}
              onPress={(option) => setAdditional(toggleAdditional(additional, option))}
            />
          )}
        </Card>
        {isPreRegist && (
          <Card title="🔮 선접수 조건을 입력하세요.">
            <Input
              aria-label="선접수 조건"
              placeholder="ex) 지정구 : 시리얼 넘버 / 상주볼링장 : 클럽 이름을 입력해주세요."
              className="px-20 h-90 rounded-20 border-gray200"
              size={21}
              value={preRegistText}
              onChangeText={(text) => {
                setPreRegistText(text);
                // Clearing the text counts as a change, too, so an emptied condition is still sent
                // among the changed fields.
                touch("preRegistText");
              }}
            />
            <Base isBold color={palette.red}>
              {"📌 지정구는 대회 당일,  반드시 지참해주세요!"}
            </Base>
          </Card>
        )}
        <Agreement competitionId={id} hasGroup={groupIds.length > 0} onSubmit={submitRegist} />
      </FormPage>
      <RegistConfirmModal competitionId={id} />
    </>
  );
}
