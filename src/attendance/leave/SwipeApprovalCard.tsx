import type { TextKey } from '@/i18n';
import { FactCard } from '@/ui/Facts';
import { SwipeRow } from '@/ui/SwipeRow';

interface Props {
  /** Whose application it is. */
  person: string;
  /** From top to bottom. */
  lines: [label: TextKey, value: string | number | null | undefined][];
  onPressApprove: () => void;
  onPressReject: () => void;
  /** It is decided already, or isn't this user's to decide. */
  isDisabled: boolean;
  /** A decision is on its way. */
  busy?: boolean;
}

/** An application that is decided with one pull: aside, it shows the two buttons. */
export const SwipeApprovalCard = ({ person, lines, onPressApprove, onPressReject, isDisabled, busy }: Props) => (
  <SwipeRow
    about={person}
    busy={busy}
    actions={
      isDisabled
        ? []
        : [
            { text: 'Approve', icon: 'double-check', colour: 'rgb(0,166,98)', onPress: onPressApprove },
            { text: 'Reject', icon: 'x', colour: 'rgb(242,65,60)', onPress: onPressReject },
          ]
    }
  >
    <FactCard lines={lines} />
  </SwipeRow>
);
