/*
 * Holds what goes with a post, photos or one video link, and draws the controls that change it.
 * Adding a photo empties the link, and accepting a link clears the photos. The popup edits the
 * same link state that the form reads, so the id, not the address, tells whether a link was
 * accepted.
 */
import { useState } from 'react';
import { ErrorAlert } from '@/core/alerts';
import { useAttachments } from '@/core/useAttachments';
import { t } from '@/i18n';
import { AttachmentNote, AttachmentPreviewStrip, ButtonBar, photoButtons } from '@/ui/form/Attachments';
import { LinkEntryModal } from './LinkEntryModal';
import { videoId } from './videoId';

const NO_LINK = { name: '', address: '', id: '' };

/** What study material comes with: photos, or a link to one video. The one drops the other. */
export function usePhotosOrVideo(quality: number) {
  const [type, setType] = useState<'' | 'image' | 'YouTubeUrl'>('');
  const [link, setLink] = useState(NO_LINK);
  const [asking, setAsking] = useState(false);
  const files = useAttachments({
    quality,
    onAdd: () => {
      setType('image');
      setLink(NO_LINK);
    },
  });

  const accept = () => {
    // For an address ending in "watch?v=abc123&t=5" this is "abc123"; without "v=" it is empty and
    // the address is refused below.
    const id = videoId(link.address);
    if (!link.name) return ErrorAlert('Enter Name');
    if (!link.address) return ErrorAlert('Enter URL');
    if (!id) return ErrorAlert('Enter Valid URL');
    setLink({ ...link, id });
    setType('YouTubeUrl');
    // Comes after the checks, so a refused link leaves the photos as they were.
    files.clear();
    setAsking(false);
  };
  const cancel = () => {
    // The address stays for the next time the popup opens. Emptying the id also withdraws a link
    // that was accepted before.
    setLink({ ...NO_LINK, address: link.address });
    setType('image');
    setAsking(false);
  };

  return {
    type,
    link,
    photos: files.count,
    preparing: files.preparing,
    parts: files.parts,
    view: (
      <>
        <VideoLinkAttachmentBar {...files} AddYotubeURL={() => setAsking(true)} />
        {link.id !== '' && <AttachmentNote Note={`${link.name}: ${link.address}`} />}
        <AttachmentPreviewStrip {...files} />
        <LinkEntryModal
          Visible={asking}
          Name={link.name}
          changeName={(name) => setLink((old) => ({ ...old, name }))}
          URL={link.address}
          changeURL={(address) => setLink((old) => ({ ...old, address }))}
          SubmitURL={accept}
          CancelURL={cancel}
        />
      </>
    ),
  };
}

interface Bar {
  captureImage: () => void;
  picPhoto: () => void;
  AddYotubeURL: () => void;
}

const VideoLinkAttachmentBar = ({ AddYotubeURL, ...photos }: Bar) => (
  <ButtonBar buttons={[...photoButtons(photos), { icon: 'youtube', text: t('YOUTUBE_URL'), onPress: AddYotubeURL }]} />
);
