interface AlertButton {
  text: string;
  onPress?: () => void;
}

export interface AlertOptions {
  title?: string;
  text?: string;
  /** One button "OK" unless given. */
  buttons?: AlertButton[];
  /** False: only a button closes it. */
  cancelable?: boolean;
}

export interface ShownAlert extends Required<AlertOptions> {
  id: number;
}
