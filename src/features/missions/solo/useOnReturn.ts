import { useNavigation } from "@react-navigation/native";
import { useEffect, useEffectEvent } from "react";

/** Runs whenever the screen is focused again after another one has covered it. */
export function useOnReturn(callback: () => void): void {
  const navigation = useNavigation();
  const onReturn = useEffectEvent(callback);

  useEffect(() => {
    let hasLeft = false;
    const stops = [
      navigation.addListener("blur", () => (hasLeft = true)),
      navigation.addListener("focus", () => hasLeft && onReturn()),
    ];
    return () => stops.forEach((stop) => stop());
  }, [navigation]);
}
