import type { StackScreenProps } from "@react-navigation/stack";

import type { LegalText } from "../types";

/** The steps of the sign-up. */
export type RegisterRoutes = {
  /** `accept`: the text that was agreed to while reading it. */
  AcceptForm: { accept?: LegalText } | undefined;
  Email: undefined;
  VerificationCode: { email: string };
  AccountForm: { email: string };
  SnsInfoForm: undefined;
  UserForm: undefined;
  ProfileForm: undefined;
  HandiForm: undefined;
};

export type StepName = keyof RegisterRoutes;
export type StepProps<Name extends StepName> = StackScreenProps<RegisterRoutes, Name>;

/** A step's path from the root stack, for `navigate`. */
export const stepPath = <Name extends StepName>(step: Name) =>
  ["AuthNavigation", "Register", step] as const;
