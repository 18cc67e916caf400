import { type NavigationProp, useNavigation } from "@react-navigation/native";
import { useQuery } from "@tanstack/react-query";
import { useEffect, useEffectEvent } from "react";

import { useAuth } from "@/core/session/useAuth";

import { postQuery } from "../queries";
import type { PostAddress } from "../types";

/** The post of a screen. It loads again when the editor returns with the route parameter `updated`. */
export function usePost(ids: PostAddress, updated: boolean | undefined) {
  const navigation = useNavigation<NavigationProp<Record<string, { updated?: boolean }>>>();
  const { state, user } = useAuth();
  const query = useQuery({ ...postQuery(ids, user?.member_idx), enabled: state !== "restoring" });

  const updatedPost = useEffectEvent(() => {
    void query.refetch();
    navigation.setParams({ updated: false });
  });
  useEffect(() => {
    if (updated) updatedPost();
  }, [updated]);

  return query;
}
