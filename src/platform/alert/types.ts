export interface AlertButton {
  text: string;
  style?: "default" | "cancel" | "destructive";
  onPress?: () => void;
}

export interface AlertOptions {
  title: string;
  message?: string;
  /** Without any, one button "확인". */
  buttons?: AlertButton[];
  /** The back button and a tap outside close it; off by default. */
  cancelable?: boolean;
}
