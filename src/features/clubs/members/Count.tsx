import { palette } from "@/core/palette";
import { Base } from "@/ui/Base";

interface CountProps {
  label: string;
  value: number | undefined;
  unit?: string;
  color?: string;
}

/** "클럽 회원 24명", with the number in colour; the label alone while it is unknown. */
export function Count({ label, value, unit = "명", color = palette.red }: CountProps) {
  return (
    <Base size={26} isBold>
      {label}{" "}
      <Base size={26} isBold color={color}>
        {value}
      </Base>
      {value !== undefined && unit}
    </Base>
  );
}
