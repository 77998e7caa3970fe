import { isOne } from '@/core/server';
import { type BarButton, TitleBar } from './TitleBar';

type Flag = boolean | number | string;

interface Props {
  headerTitle: string;
  onLeftPress: () => void;
  /** Called by each of the buttons at the right. */
  onRightPress?: () => void;
  /** Buttons to download, to list, for a PDF document and for a QR code. */
  righticon?: Flag;
  listIcon?: Flag;
  righticonpdf?: Flag;
  righticonqr?: Flag;
}

/** The title bar of a screen that draws its own. */
export function ScreenHeader({ headerTitle, onLeftPress, onRightPress = () => {}, ...flags }: Props) {
  const buttons: [Flag | undefined, Omit<BarButton, 'onPress'>][] = [
    [flags.righticon, { label: 'Download', icon: 'download' }],
    [flags.listIcon, { label: 'List', icon: 'list' }],
    [flags.righticonpdf, { label: 'PDF', image: require('../../assets/pdf-white.png') }],
    [flags.righticonqr, { label: 'QR code', image: require('../../assets/qr.png') }],
  ];
  return (
    <TitleBar
      title={headerTitle}
      left={{ label: 'Back', icon: 'arrow-left', onPress: onLeftPress }}
      right={buttons.filter(([flag]) => isOne(flag)).map(([, button]) => ({ ...button, onPress: onRightPress }))}
    />
  );
}
