/*
 * Lets a form add files and shows what has been added. The lists and the callbacks that change
 * them come from the caller through `files`; nothing here keeps a copy of them as state.
 * `Attachments` spreads that object into the button bar and into the preview strip, which merges
 * photos and documents into one row of tiles. After a render that brought a new file, the strip
 * scrolls to it and has the form reveal the strip.
 */
import { useEffect, useRef } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { isPdf } from '@/core/attachments';
import type { AttachmentsOfForm } from '@/core/useAttachments';
import { t } from '@/i18n';
import type { PickedFile } from '@/platform/pickers';
import { Icon, type IconName } from '../Icon';
import { keepSwipes } from '../keepSwipes';
import { theme } from '../theme';
import { useScreen } from '../useScreen';
import { useReveal } from './FormPage';

/**
 * Width of a tile, and also the step by which the strip scrolls to a new one. A gap between the
 * tiles would have to be counted in both.
 */
const TILE = 130;

interface Order {
  /** Photos of the library stand before those just taken. */
  libraryFirst?: boolean;
}

interface Props extends Order {
  files: AttachmentsOfForm;
  Note?: string;
}

/** A form's attachments: the buttons that add, the note under them, and what has been added. */
export const Attachments = ({ files, Note, libraryFirst }: Props) => (
  <>
    <AttachmentButtonBar {...files} />
    {Note && <AttachmentNote Note={Note} />}
    <AttachmentPreviewStrip {...files} libraryFirst={libraryFirst} />
  </>
);

interface PhotoButtons {
  captureImage: () => void;
  picPhoto: () => void;
}

/**
 * The text doubles as the button's React key, so no two buttons of one bar may read the same.
 */
interface BarButton {
  icon: IconName;
  text: string;
  onPress: () => void;
}

/** The two ways to a photo. */
export const photoButtons = ({ captureImage, picPhoto }: PhotoButtons): BarButton[] => [
  { icon: 'camera', text: t('ATTACHEMENT_CAMERA_BUTTON'), onPress: captureImage },
  { icon: 'image', text: t('ATTACHEMENT_GALLERY_BUTTON'), onPress: picPhoto },
];

/**
 * Documents come last, behind the two photo buttons.
 */
export const AttachmentButtonBar = ({ pickDoc, ...photos }: PhotoButtons & { pickDoc: () => void }) => (
  <ButtonBar
    buttons={[...photoButtons(photos), { icon: 'file-text', text: t('ATTACHEMENT_DOCUMENT_BUTTON'), onPress: pickDoc }]}
  />
);

/** A card with buttons side by side. */
export function ButtonBar({ buttons }: { buttons: BarButton[] }) {
  const { scale, high } = useScreen();
  // A share of the screen's height, but not under 64, so that icon and text still fit on a low
  // screen.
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

/**
 * Each closing callback expects the index within its own list, not the place in the strip.
 */
interface Previews extends Order {
  CapturedImages: PickedFile[];
  GalleryImages: PickedFile[];
  DocumentsPicked: PickedFile[];
  closeCapturedImage: (file: PickedFile, index: number) => void;
  closeGalleryfile: (file: PickedFile, index: number) => void;
  closeDocument: (file: PickedFile, index: number) => void;
}

export function AttachmentPreviewStrip(files: Previews) {
  // The index is bound before the lists are merged. With two photos taken and one chosen, the
  // chosen one may be the third tile, yet it closes with index 0.
  const taken = files.CapturedImages.map((file, at) => ({ file, close: () => files.closeCapturedImage(file, at) }));
  const chosen = files.GalleryImages.map((file, at) => ({ file, close: () => files.closeGalleryfile(file, at) }));
  // Only the two kinds of photos swap places; documents stay at the end either way.
  const tiles = [
    ...(files.libraryFirst ? [...chosen, ...taken] : [...taken, ...chosen]),
    ...files.DocumentsPicked.map((file, at) => ({ file, close: () => files.closeDocument(file, at) })),
  ];
  const strip = useRef<ScrollView>(null);
  const whole = useRef<View>(null);
  // The files of the last render, compared as objects rather than by their uri. It is a ref
  // because updating it must not cause another render.
  const seen = useRef<PickedFile[]>([]);
  const reveal = useReveal();
  // Runs after every render, as it has no dependency list; the comparison with `seen` keeps it
  // from scrolling each time.
  useEffect(() => {
    // The first new tile, if several came at once. On the first render `seen` is empty, so files
    // that are already there count as new too.
    const added = tiles.findIndex(({ file }) => !seen.current.includes(file));
    // Stored before the early return, so that removals are noted as well and the same file counts
    // as new when it is added again.
    seen.current = tiles.map(({ file }) => file);
    // Nothing was added: a file was removed, or the form merely rendered again.
    if (added < 0) return;
    // The third tile, at index 2, is reached at 2 * 130 = 260.
    strip.current?.scrollTo({ x: added * TILE });
    reveal(whole.current!);
  });
  return (
    <View ref={whole} style={styles.strip}>
      <ScrollView ref={strip} horizontal showsHorizontalScrollIndicator={false} {...keepSwipes}>
        {tiles.map(({ file, close }) => (
          <Tile key={file.uri} file={file} document={files.DocumentsPicked.includes(file)} onClose={close} />
        ))}
      </ScrollView>
    </View>
  );
}

/** A picture shows itself, also where it was chosen as a document: some forms take any kind of file. */
function Preview(file: PickedFile) {
  const { uri, name, type } = file;
  // The type decides first, then the check for a PDF; any other file gets a plain icon.
  if (type.startsWith('image/'))
    return <Image source={{ uri }} resizeMode="cover" style={styles.picture} aria-label={name} />;
  if (isPdf(file))
    return (
      <Image
        source={require('../../../assets/pdf.png')}
        resizeMode="contain"
        style={styles.picture}
        aria-label={name}
      />
    );
  return (
    <View style={[styles.picture, styles.other]}>
      <Icon name="file" size={64} />
    </View>
  );
}

/**
 * Only documents show their name beneath, since a PDF or an icon doesn't tell which file it is.
 * The remove button names the file for screen readers in every case.
 */
const Tile = ({ file, document, onClose }: { file: PickedFile; document?: boolean; onClose: () => void }) => (
  <View style={styles.tile}>
    <Preview {...file} />
    {document && (
      <Text style={styles.name} numberOfLines={2}>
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
  strip: { marginTop: 10 },
  tile: { width: TILE, minHeight: TILE, alignItems: 'center', paddingTop: 10 },
  picture: { width: 100, height: 100, borderRadius: 6 },
  other: { alignItems: 'center', justifyContent: 'center' },
  name: { maxWidth: 120, fontSize: 11, color: theme.faint, textAlign: 'center' },
  close: { position: 'absolute', top: 0, right: 0 },
  closeIcon: { width: 25, height: 25 },
});
