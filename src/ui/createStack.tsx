import type { ParamListBase } from "@react-navigation/native";
import {
  createStackNavigator,
  type StackNavigationOptions,
  type StackScreenProps,
} from "@react-navigation/stack";
import type { ComponentType, ReactElement } from "react";

import { FrontQueries } from "@/core/navigation/FrontQueries";
import { StackIdsContext, type StackIds } from "@/core/navigation/stackIds";
import { stackOptions } from "@/core/navigation/stackOptions";

import { NewTab } from "./headers/NewTab";

interface StackScreen<Props> {
  /** Wrap all but the first in `lazyScreen`. */
  screen: ComponentType<Props>;
  options?: StackNavigationOptions;
  initialParams?: object;
}

interface StackDefinition<Routes extends ParamListBase> {
  /** Screen views are logged under it: "Club" and "Show" give "ClubShow". */
  analyticsScreenPrefix?: string;
  /** The first is where the stack starts. */
  screens: { [Name in keyof Routes]: StackScreen<StackScreenProps<Routes, Name>> };
}

interface StackProps<Routes> {
  /** What its screens read with `useStackId`. */
  ids?: StackIds;
  /** The stack's own route parameters, if its screens are to start with a copy of them. */
  params?: object;
  initialRouteName?: keyof Routes & string;
  /** Laid over the defaults of all screens, and under the options of each. */
  screenOptions?: StackNavigationOptions;
  /** Drawn around each screen. */
  screenLayout?: (props: { route: { key: string }; children: ReactElement }) => ReactElement;
}

const defaultOptions: StackNavigationOptions = {
  ...stackOptions,
  header: ({ navigation, options }) => <NewTab navigation={navigation} title={options.title} />,
};

/** Without what only says where to open the stack: a stack inside it would follow that too. */
function ownParams(params: object = {}): object {
  const nesting = ["screen", "params", "state", "initial"];
  return Object.fromEntries(Object.entries(params).filter(([name]) => !nesting.includes(name)));
}

interface NavigatorProps extends StackProps<ParamListBase> {
  Stack: ReturnType<typeof createStackNavigator<ParamListBase>>;
  analyticsScreenPrefix?: string;
  // eslint-disable-next-line @typescript-eslint/no-explicit-any -- `StackDefinition` has checked each screen
  screens: Record<string, StackScreen<any>>;
}

function Navigator(props: NavigatorProps) {
  const { Stack, analyticsScreenPrefix, screens, ids, params } = props;
  const screenOptions = { ...defaultOptions, analyticsScreenPrefix, ...props.screenOptions };
  return (
    <StackIdsContext value={ids ?? {}}>
      <Stack.Navigator
        initialRouteName={props.initialRouteName}
        screenOptions={screenOptions}
        screenLayout={({ route, children }) => {
          const screen = <FrontQueries>{children}</FrontQueries>;
          return props.screenLayout?.({ route, children: screen }) ?? screen;
        }}
      >
        {Object.entries(screens).map(([name, { screen, options, initialParams }]) => (
          <Stack.Screen
            key={name}
            name={name}
            component={screen}
            // Nested stacks draw their own headers.
            options={{ headerShown: !name.includes("Navigation"), ...options }}
            initialParams={params ? { ...ownParams(params), ...initialParams } : initialParams}
          />
        ))}
      </Stack.Navigator>
    </StackIdsContext>
  );
}

/**
 * Declares a stack: its screens slide in from the right under `NewTab`, which shows the option `title`.
 * Type its route with `StackParams`; if it shows one club, game or the like, list it in `routeIds.ts`.
 */
export function createStack<Routes extends ParamListBase>(definition: StackDefinition<Routes>) {
  const Stack = createStackNavigator<ParamListBase>();
  return function DeclaredStack(props: StackProps<Routes>) {
    return <Navigator Stack={Stack} {...definition} {...props} />;
  };
}
