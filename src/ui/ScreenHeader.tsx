import { TitleBar } from './TitleBar';

/** Stands in until the finished header arrives. */
export const ScreenHeader = ({ headerTitle, onLeftPress }: { headerTitle: string; onLeftPress: () => void }) => (
  <TitleBar title={headerTitle} left={{ label: 'Back', icon: 'arrow-left', onPress: onLeftPress }} />
);
