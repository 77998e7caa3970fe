/** The address of the store's page when the store lists a newer version, else null. */
export const CheckUpdate = async (): Promise<string | null> => null;

/** Fetches newer scripts over the air, and installs them when the user agrees. */
export async function syncScripts() {}

interface Props {
  visible: boolean;
  onPressUpdate: () => void;
  onPressLater: () => void;
}

export const UpdateDialog = (_props: Props) => null;
