import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";

export function TeamName({ name, count }: { name: string; count: number }) {
  return (
    <Base role="heading" size={28} isBold color={palette.blue} style={classes("f-1")}>
      {`${name}(${count}명)`}
    </Base>
  );
}
