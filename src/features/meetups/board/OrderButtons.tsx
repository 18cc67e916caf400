/*
 * Renders a row of pill buttons that act as one radio group. It is generic over the value and
 * keeps no state: the caller passes the chosen value and gets the pressed one back.
 */
import { Pressable, View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";

interface OrderButtonsProps<Order> {
  /**
   * Labels double as React keys, so they must differ from each other.
   */
  orders: readonly { value: Order; label: string }[];
  /**
   * Compared with `===`, so an object would have to be the very same one found in `orders`.
   */
  chosen: Order;
  /**
   * Also called when the chosen button is pressed again.
   */
  onChange: (order: Order) => void;
}

export function OrderButtons<Order>({ orders, chosen, onChange }: OrderButtonsProps<Order>) {
  return (
    <View role="radiogroup" style={classes("flex-row gap-12")}>
      {orders.map(({ value, label }) => (
        <Pressable
          key={label}
          role="radio"
          aria-checked={value === chosen}

          style={classes(
            `h-68 px-28 rounded-34 flex-center ${value === chosen ? "bg-blue" : "bg-white"}`,
          )}
          onPress={() => onChange(value)}
        >
          <Base isBold color={value === chosen ? palette.white : palette.stone700}>
            {label}
          </Base>
        </Pressable>
      ))}
    </View>
  );
}
