import { type BarButton, TitleBar } from './TitleBar';

interface Props {
  headerTitle: string;
  onLeftPress: () => void;
  /** Called by each of the buttons at the right; no screen has any at present. */
  onRightPress?: () => void;
  /** Buttons to download, to list, for a PDF document and for a QR code. */
  righticon?: boolean;
  listIcon?: boolean;
  righticonpdf?: boolean;
  righticonqr?: boolean;
}

/** The title bar of a screen that draws its own. */
export function ScreenHeader({ headerTitle, onLeftPress, onRightPress = () => {}, ...flags }: Props) {
  const buttons: [boolean | undefined, Omit<BarButton, 'onPress'>][] = [
    [flags.righticon, { label: 'Download', icon: 'download' }],
    [flags.listIcon, { label: 'List', icon: 'list' }],
    [flags.righticonpdf, { label: 'PDF', image: require('../../assets/pdf-white.png') }],
    [flags.righticonqr, { label: 'QR code', image: require('../../assets/qr.png') }],
  ];
  return (
    <TitleBar
      title={headerTitle}
      left={{ label: 'Back', icon: 'arrow-left', onPress: onLeftPress }}
      right={buttons.filter(([flag]) => flag).map(([, button]) => ({ ...button, onPress: onRightPress }))}
    />
  );
}
