interface AlertButton {
  text: string;
  /** What it stands on, except in the alerts that iOS draws. */
  colour?: string;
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
