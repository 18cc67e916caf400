/*
 * Collects people on a growing list of cards, checks them, creates them as members and hands them
 * to the screen that asked for them. Saving runs `check` first; `create` follows only if no card
 * has a message and the screen still has the focus, and its result goes to `handBack`. Cards and
 * messages are separate states joined by the card's id, so an id must not be used twice while the
 * screen lives.
 */
import { useNavigation } from "@react-navigation/native";
import { useRef, useState } from "react";
import { Keyboard, View, type ScrollView } from "react-native";

import { useMutation } from "@/core/mutation";
import { goTo, navigationRef } from "@/core/navigation/navigate";
import { destinationOf } from "@/core/navigation/plan";
import { asReturned } from "@/core/navigation/returned";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import type { Id } from "@/core/wire";
import { Base } from "@/ui/Base";
import { FormPage } from "@/ui/fields/FormPage";
import { SubmitButton } from "@/ui/fields/SubmitButton";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { useBottomInset } from "@/ui/modals/useBottomInset";
import { ScaleButton } from "@/ui/ScaleButton";

import { checkPerson, useCreateMembers } from "../members/queries";
import type { CreatedMember } from "../types";
import { emptyPerson, type Person } from "./person";
import { PersonCard } from "./PersonCard";

export interface UnauthCreateParams {
  club_idx: Id;
  /** A route of the same stack. It gets all these parameters back, with `unauth: CreatedMember[]`. */
  redirect: "Show" | "AdminNavigation" | "EditAttendee";
}

interface Card extends Person {
  /**
   * Ties a card to its messages and is its React key. It is not the id of a member.
   */
  id: number;
}

const getDefaultUnauth = (id: number): Card => ({ ...emptyPerson, id });

/** Enters several people without an account as members of a club. */
export default function UnauthCreate({ route }: { route: { params: UnauthCreateParams } }) {
  const navigation = useNavigation();
  // The stack of the club, the meetup or the game that opened it.
  const [stack] = useState(() => navigationRef.getRootState()?.routes.at(-1)?.name ?? "");
  const inset = useBottomInset();
  const page = useRef<ScrollView>(null);
  // The id given out last. The first card has 1, so `++lastId.current` makes the next one 2. It
  // never goes down, so after a removal a new card cannot pick up the messages of the old one.
  const lastId = useRef(1);
  const [cards, setCards] = useState([getDefaultUnauth(1)]);
  // Replaced as a whole by each finished check, so a message stays under its card while the user
  // corrects it, until the next save.
  const [messages, setMessages] = useState(new Map<number, string[]>());
  const create = useCreateMembers(route.params.club_idx);
  // All cards are checked at the same time. Each result is a pair of card id and messages, the
  // form that `new Map` takes. If one check rejects, the whole mutation fails and nobody is
  // created.
  const check = useMutation({
    mutationFn: (all: Card[]) =>
      Promise.all(all.map(async (card) => [card.id, await checkPerson(card, "이름값")] as const)),
  });

  function add() {
    setCards([...cards, getDefaultUnauth(++lastId.current)]);
    // The new card has to be laid out first; an immediate scroll would stop at the old end of the
    // page.
    setTimeout(() => page.current?.scrollToEnd({ animated: true }), 100);
  }

  // Works on the latest cards rather than those of the last render, so changes that come close
  // together do not undo each other.
  const change = (id: number, entries: Partial<Person>) =>
    setCards((all) => all.map((card) => (card.id === id ? { ...card, ...entries } : card)));

  const remove = (id: number) => setCards((all) => all.filter((card) => card.id !== id));

  function submit() {
    // The return key of a birth date calls this too, without the button. A second run during the
    // creation could enter the same people twice.
    if (create.isPending) return;
    Keyboard.dismiss();
    // The same `cards` value goes to the check and later to the creation, so what is created is
    // what was checked, even if somebody types in between.
    check.mutate(cards, {
      onSuccess(results) {
        setMessages(new Map(results));
        // One faulty card holds back all: with results `[[1, []], [2, ["…"]]]` nobody is created.
        const isValid = results.every(([, found]) => found.length === 0);
        // The user may have left during the check, and then nobody should be created or sent to
        // another screen.
        if (isValid && navigation.isFocused()) create.mutate(cards, { onSuccess: handBack });
      },
    });
  }

  function handBack(created: CreatedMember[]) {
    // The form starts again with one empty card. Its new id keeps it clear of messages stored for
    // earlier cards.
    setCards([getDefaultUnauth(++lastId.current)]);
    // The opener gets its own parameters back along with the new members.
    const params = { ...route.params, unauth: asReturned(created) };
    // The route name alone would not do, as the screen can be opened from several stacks.
    goTo(destinationOf([stack, route.params.redirect], params), "returnTo");
  }

  return (
    <View style={classes("flex bg-gray400")}>
      <FormPage
        ref={page}
        contentContainerStyle={classes("p-30 gap-30")}
        footer={
          <View style={[classes("bg-blue"), { paddingBottom: inset }]}>
            <SubmitButton
              isValid
              validColors={palette.blue}
              isSubmitting={check.isPending || create.isPending}
              submit={submit}
              style={classes("h-110")}
            >
              <Base size={30} isBold color={palette.white}>
                저장하기
              </Base>
            </SubmitButton>
          </View>
        }
      >
        {cards.map((card, index) => (
          <PersonCard
            key={card.id}
            person={card}
            messages={messages.get(card.id)}
            onChange={(entries) => change(card.id, entries)}
            onSubmit={submit}
            onRemove={index > 0 ? () => remove(card.id) : undefined}
          />
        ))}
        <ScaleButton
          scale={0.98}
          onPress={add}
          style={classes(
            "flex-row flex-center gap-12 h-220 rounded-20 border-2 border-dark100 bg-white",
          )}
        >
          <SmallIcon type="plus" size={vw(28)} />
          <Base size={30} isBold>
            추가
          </Base>
        </ScaleButton>
      </FormPage>
    </View>
  );
}
