/*
 * Maps the app's vibration names to Expo's and starts each vibration without waiting for it.
 */
import * as Expo from "expo-haptics";

import type { Haptics, ImpactStyle, NotificationKind } from "./types";

/**
 * `Record` makes the compiler demand an entry for each style, so a new `ImpactStyle` can't be
 * forgotten here.
 */
const impacts: Record<ImpactStyle, Expo.ImpactFeedbackStyle> = {
  light: Expo.ImpactFeedbackStyle.Light,
  medium: Expo.ImpactFeedbackStyle.Medium,
  heavy: Expo.ImpactFeedbackStyle.Heavy,
  soft: Expo.ImpactFeedbackStyle.Soft,
  rigid: Expo.ImpactFeedbackStyle.Rigid,
};
const notifications: Record<NotificationKind, Expo.NotificationFeedbackType> = {
  success: Expo.NotificationFeedbackType.Success,
  warning: Expo.NotificationFeedbackType.Warning,
  error: Expo.NotificationFeedbackType.Error,
};

/**
 * Callers get no promise, so a failure must end here or it would become an unhandled rejection.
 */
const ignore = () => undefined;

export const haptics: Haptics = {
  selection: () => void Expo.selectionAsync().catch(ignore),
  impact: (style) => void Expo.impactAsync(impacts[style]).catch(ignore),
  notification: (kind) => void Expo.notificationAsync(notifications[kind]).catch(ignore),
};
