import type { StackHeaderProps } from "@react-navigation/stack";

import { NewTab } from "@/ui/headers/NewTab";

export function ClubGameHeader({ navigation }: StackHeaderProps) {
  return <NewTab navigation={navigation} />;
}
