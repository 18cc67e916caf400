import { useQuery } from "@tanstack/react-query";
import { ScrollView, useWindowDimensions, View } from "react-native";

import { messageOf } from "@/core/api/client";
import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { classes, vw } from "@/core/styles";
import { isHTML } from "@/core/utils/format";
import { Html } from "@/ui/content/Html";
import { ListNotice } from "@/ui/lists/ListNotice";
import { LoadingOverlay } from "@/ui/loading/LoadingOverlay";

import { AgreeBar } from "./AgreeBar";
import { termsQuery } from "./queries";

/** One of the legal texts, as the server has it today. */
export default function Terms({ route }: RootScreenProps<"Terms">) {
  const { type = "use", accept = false } = route.params ?? {};
  const { width } = useWindowDimensions();
  const { data, error, isError, refetch } = useQuery(termsQuery(type));

  if (isError) {
    return (
      <ListNotice kind="failed" onRetry={() => void refetch()}>
        {messageOf(error)}
      </ListNotice>
    );
  }
  if (!isHTML(data)) return <LoadingOverlay />;
  return (
    <View style={classes("flex")}>
      <ScrollView contentContainerStyle={classes("px-60 pt-20 pb-80")}>
        <Html source={{ html: data }} contentWidth={width - vw(120)} />
      </ScrollView>
      {accept && <AgreeBar type={type} />}
    </View>
  );
}
