import { QueryClientProvider } from "@tanstack/react-query";
import { View } from "react-native";

import { queryClient } from "@/core/query";
import { classes, vw } from "@/core/styles";

import { Base } from "../Base";
import { PhotoSwipe } from "../media/PhotoSwipe";
import { Picture } from "../media/Picture";
import { asset } from "@/core/utils/images";

const photos = [
  { file_path: "board/900x600_thmbnail.jpg", org_file_name: "정기전/레인 앞에서.jpg" },
  { file_path: "board/700x1600.jpg" },
  { file_path: "board/missing.jpg" },
  { file_path: "board/1000x1000_thmbnail.jpg" },
];

export default function Section() {
  return (
    <QueryClientProvider client={queryClient}>
      <Base isBold>Picture</Base>
      <View style={classes("flex-row gap-20")}>
        <Picture source={asset("club/400x400.jpg")} style={classes("w-120 h-120 rounded-30")} />
        <Picture source={asset("club/800x400.jpg")} style={classes("w-120 h-120 rounded-60")} />
        <Picture source="" style={classes("w-120 h-120 rounded-30")} />
        <Picture source={asset("missing.jpg")} style={classes("w-120 h-120 rounded-30")} />
      </View>
      <Base isBold>PhotoSwipe</Base>
      <PhotoSwipe items={photos} width={vw(660)} rounded />
    </QueryClientProvider>
  );
}
