import { useScene } from '@/core/scenes';
import { showAlert } from '@/platform/alerts';
import { ScreenHeader } from '@/ui/ScreenHeader';
import { QrScanner } from './QrScanner';

interface Props {
  title: string;
  say?: (text: string) => void;
}

const alert = (text: string) => showAlert({ text });

/** Only tells that a code could be read. Only the earlier client has a door to it. */
export default function QrScanScreen({ title, say = alert }: Props) {
  const scene = useScene();
  return (
    <>
      <ScreenHeader headerTitle={title} onLeftPress={scene.back} />
      <QrScanner onRead={() => say('Scanned Successfully')} pause={4000} />
    </>
  );
}
