import { Image, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import type { AttachmentsOfForm } from '@/core/useAttachments';
import { t } from '@/i18n';
import type { PickedFile } from '@/platform/pickers';
import { Icon, type IconName } from '../Icon';
import { keepSwipes } from '../keepSwipes';
import { theme } from '../theme';
import { useScreen } from '../useScreen';

/** A form's attachments: the buttons that add, the note under them, and what has been added. */
export const Attachments = ({ files, Note }: { files: AttachmentsOfForm; Note?: string }) => (
  <>
    <AttachmentButtonBar {...files} />
    {Note && <AttachmentNote Note={Note} />}
    <AttachmentPreviewStrip {...files} />
  </>
);

interface Buttons {
  captureImage: () => void;
  picPhoto: () => void;
  pickDoc: () => void;
}

export const AttachmentButtonBar = ({ captureImage, picPhoto, pickDoc }: Buttons) => (
  <ButtonBar
    buttons={[
      { icon: 'camera', text: t('ATTACHEMENT_CAMERA_BUTTON'), onPress: captureImage },
      { icon: 'image', text: t('ATTACHEMENT_GALLERY_BUTTON'), onPress: picPhoto },
      { icon: 'file-text', text: t('ATTACHEMENT_DOCUMENT_BUTTON'), onPress: pickDoc },
    ]}
  />
);

/** A card with buttons side by side. */
export function ButtonBar({ buttons }: { buttons: { icon: IconName; text: string; onPress: () => void }[] }) {
  const { scale, high } = useScreen();
  return (
    <View style={[styles.bar, { height: Math.max(high(9), 64) }]}>
      {buttons.map(({ icon, text, onPress }) => (
        <Pressable
          key={text}
          onPress={onPress}
          role="button"
          style={({ pressed }) => [styles.button, pressed && styles.pressed]}
        >
          <Icon name={icon} />
          <Text style={[styles.text, { fontSize: scale(11) }]}>{text}</Text>
        </Pressable>
      ))}
    </View>
  );
}

export function AttachmentNote({ Note }: { Note: string }) {
  const { scale } = useScreen();
  return <Text style={[styles.note, { fontSize: scale(14) }]}>{Note}</Text>;
}

interface Previews {
  CapturedImages: PickedFile[];
  GalleryImages: PickedFile[];
  DocumentsPicked: PickedFile[];
  closeCapturedImage: (file: PickedFile, index: number) => void;
  closeGalleryfile: (file: PickedFile, index: number) => void;
  closeDocument: (file: PickedFile, index: number) => void;
}

export const AttachmentPreviewStrip = (files: Previews) => (
  <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.strip} {...keepSwipes}>
    {files.CapturedImages.map((file, index) => (
      <Tile key={file.uri} file={file} onClose={() => files.closeCapturedImage(file, index)} />
    ))}
    {files.GalleryImages.map((file, index) => (
      <Tile key={file.uri} file={file} onClose={() => files.closeGalleryfile(file, index)} />
    ))}
    {files.DocumentsPicked.map((file, index) => (
      <Tile key={file.uri} file={file} document onClose={() => files.closeDocument(file, index)} />
    ))}
  </ScrollView>
);

const Tile = ({ file, document, onClose }: { file: PickedFile; document?: boolean; onClose: () => void }) => (
  <View style={styles.tile}>
    <Image
      source={document ? require('../../../assets/pdf.png') : { uri: file.uri }}
      resizeMode={document ? 'contain' : 'cover'}
      style={styles.picture}
      aria-label={file.name}
    />
    {document && (
      <Text style={styles.name} numberOfLines={1}>
        {file.name}
      </Text>
    )}
    <Pressable onPress={onClose} role="button" aria-label={`Remove ${file.name}`} hitSlop={10} style={styles.close}>
      <Image source={require('../../../assets/closebtn.png')} style={styles.closeIcon} />
    </Pressable>
  </View>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    marginVertical: 8,
    backgroundColor: theme.card,
    borderWidth: 0.6,
    borderColor: theme.line,
    borderRadius: 10,
    boxShadow: '0 2px 6px rgba(0,0,0,0.1)',
  },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 4, borderRadius: 10 },
  pressed: { backgroundColor: theme.page },
  text: { color: theme.main, fontWeight: '500' },
  note: { color: theme.faint, fontWeight: '500', marginTop: 4, marginBottom: 10 },
  strip: { flexGrow: 0, marginTop: 10 },
  tile: { width: 130, height: 130, alignItems: 'center', paddingTop: 10 },
  picture: { width: 100, height: 100, borderRadius: 6 },
  name: { maxWidth: 110, fontSize: 11, color: theme.faint },
  close: { position: 'absolute', top: 0, right: 0 },
  closeIcon: { width: 25, height: 25 },
});
