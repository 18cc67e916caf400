import { TextInput } from "react-native";

/** Whether some field has the cursor. */
export const isTyping = () => Boolean(TextInput.State.currentlyFocusedInput());
