/*
 * Builds the stack of sign-up steps around the one form they all fill. A social account in the
 * route parameters sets the form's defaults and decides which account steps are registered between
 * the consents and the user data. The header of a step also takes over the back button and drops
 * the fields tied to that step on the way. Once the guest is signed in, the whole wizard is left.
 */
import {
  createStackNavigator,
  type StackHeaderProps,
  type StackScreenProps,
} from "@react-navigation/stack";
import { FormProvider, useForm, useFormContext } from "react-hook-form";

import { stackOptions } from "@/core/navigation/stackOptions";
import { useBackButton } from "@/core/navigation/useBackButton";
import { NewTab } from "@/ui/headers/NewTab";
import { leave } from "@/ui/headers/back";

import type { AuthRoutes } from "../routes";
import type { SignUpForm } from "../types";
import { useOnSignedIn } from "../useOnSignedIn";
import { AcceptForm } from "./AcceptForm";
import { AccountForm } from "./AccountForm";
import { Email } from "./Email";
import { defaultValuesOf, fieldsOfStep } from "./form";
import { HandiForm } from "./HandiForm";
import { ProfileForm } from "./ProfileForm";
import type { RegisterRoutes } from "./routes";
import { SnsInfoForm } from "./SnsInfoForm";
import { UserForm } from "./UserForm";
import { VerificationCode } from "./VerificationCode";

const Stack = createStackNavigator<RegisterRoutes>();

function StepHeader({ navigation, route }: StackHeaderProps) {
  const { unregister } = useFormContext<SignUpForm>();
  // Undefined for a step without an entry, and then the back handler below is switched off.
  const fields = fieldsOfStep[route.name];

  function unregisters() {
    // React Hook Form keeps the values of unmounted fields by default, so without this the answers
    // of the step being left would stay in the shared form.
    unregister(fields);
    navigation.goBack();
  }
  useBackButton(unregisters, fields !== undefined);

  return <NewTab navigation={navigation} />;
}

/** The sign-up wizard. Its steps share one form and stay mounted, so their rules hold until it is sent. */
export default function RegisterNavigation({
  navigation,
  route,
}: StackScreenProps<AuthRoutes, "Register">) {
  // Missing for a sign-up by e-mail, which gets three steps for the address, the code and the
  // account. A social one gets `SnsInfoForm` instead, and Apple gets neither.
  const social = route.params?.social;
  // The defaults count when the form is created; a later change of `social` would not refill it.
  const form = useForm<SignUpForm>({ mode: "onChange", defaultValues: defaultValuesOf(social) });
  // This `navigation` belongs to the outer stack, so it leaves the wizard and not just one step.
  useOnSignedIn(() => leave(navigation));

  return (
    <FormProvider {...form}>
      <Stack.Navigator
        screenOptions={{
          ...stackOptions,
          // Rendered as a component, not passed as the function itself, because `StepHeader` calls
          // hooks and needs the form's context.
          header: (step) => <StepHeader {...step} />,
        }}
      >
        <Stack.Screen name="AcceptForm" component={AcceptForm} />
        {!social && (
          <>
            <Stack.Screen name="Email" component={Email} />
            <Stack.Screen name="VerificationCode" component={VerificationCode} />
            <Stack.Screen name="AccountForm" component={AccountForm} />
          </>
        )}
        {social && social.sns_type !== "apple" && (
          <Stack.Screen name="SnsInfoForm" component={SnsInfoForm} />
        )}
        <Stack.Screen name="UserForm" component={UserForm} />
        <Stack.Screen name="ProfileForm" component={ProfileForm} />
        <Stack.Screen name="HandiForm" component={HandiForm} />
      </Stack.Navigator>
    </FormProvider>
  );
}
