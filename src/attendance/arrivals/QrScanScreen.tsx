import { useScene } from '@/core/scenes';
import { showAlert } from '@/platform/alerts';
import { ScreenHeader } from '@/ui/ScreenHeader';
import { QrScanner } from './QrScanner';

/** Only tells that a code could be read. */
export default function QrScanScreen({ title }: { title: string }) {
  const scene = useScene();
  return (
    <>
      <ScreenHeader headerTitle={title} onLeftPress={scene.back} />
      <QrScanner onRead={() => showAlert({ text: 'Scanned Successfully' })} pause={4000} />
    </>
  );
}
