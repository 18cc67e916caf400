import type { NavigatorScreenParams } from "@react-navigation/native";
import type { StackNavigationOptions, StackScreenProps } from "@react-navigation/stack";
import type { ComponentType } from "react";

/** What a feature hands to the root stack for one of its routes. */
export interface RootRoute {
  // eslint-disable-next-line @typescript-eslint/no-explicit-any -- each screen types its own properties
  screen: ComponentType<any>;
  options?: StackNavigationOptions;
  initialParams?: object;
}

/** The parameters of a nested stack's route: its own, and perhaps the screen to open it at. */
export type StackParams<Screens extends object, Own = object> = Own &
  ({ screen?: undefined } | NavigatorScreenParams<Screens>);

type Routes = ReactNavigation.RootParamList;

/** What a screen of the root stack is given. */
export type RootScreenProps<Name extends keyof Routes> = StackScreenProps<
  Pick<Routes, keyof Routes>,
  Name
>;

/** A feature's root routes by name. */
export type RootRoutes<Names extends string> = Readonly<Record<Names, RootRoute>>;
