/*
 * Publishes a news item with an optional attachment, behind a permission check. The screen asks
 * for the permission and leaves it to `Gate` whether the form is rendered. The form checks its
 * entries, saves them in one request and empties itself afterwards, so another item can follow at
 * once.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { ownName } from '@/core/attachments';
import { firstFailing, save, useBusy } from '@/core/saving';
import { bySuccess } from '@/core/server';
import { useAttachments } from '@/core/useAttachments';
import { usePermissions } from '@/core/usePermissions';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { FormDropdown } from '@/ui/form/Dropdown';
import { FormPage } from '@/ui/form/FormPage';
import { FormTextInput, TextInputArea } from '@/ui/form/FormTextInput';
import { Gate } from '@/ui/Tabs';
import { theme } from '@/ui/theme';

export function NewsPublishScreen() {
  const permission = usePermissions('PUBLISHED_NEWS');
  return <Gate permission={permission.of('PUBLISHED_NEWS_Create')} render={() => <NewsForm />} />;
}

/**
 * A component of its own, so that its state and the attachment hook begin only when the gate
 * renders it.
 */
function NewsForm() {
  const { institute_id, academic_year_id, user_id } = useWhose();
  // Undefined means nothing is chosen yet, which `submit` refuses; there is no silent default for
  // who may see the item.
  const [privacy, setPrivacy] = useState<string>();
  const [title, setTitle] = useState('');
  const [content, setContent] = useState('');
  const picture = useAttachments({ keeps: 'none' });
  const [busy, run] = useBusy();

  const submit = () => {
    // Only the first failing row is told: with title and privacy both empty, the warning reads
    // "Insert Title". The attachment isn't checked, since news may go out without one.
    const missing = firstFailing([
      [!title, 'Insert Title'],
      [!content, 'Insert Content'],
      [!privacy, 'Select Privacy'],
    ]);
    if (missing) return showAlert({ title: 'Warning', text: missing });
    // Everything up to the last reset happens inside `run`, which ties the form's `saving` state
    // to the request.
    void run(async () => {
      const parts = {
        institute_id,
        academic_year_id,
        users_id: user_id,
        news_title: title,
        news_content: content,
        uploadpath: 'news_attachments',
        news_attachments: picture.parts(ownName),
        news_old_attachments: null,
        news_privacy: privacy,
      };
      // A failed save returns before the resets, so what was typed stays for another try.
      if (!(await save({ path: 'api/news/add', parts, accepts: bySuccess }, { title: 'Information' }))) return;
      // Each entry is cleared by itself because the screen stays open; a field added to the form
      // needs its own reset here.
      setPrivacy(undefined);
      setTitle('');
      setContent('');
      picture.clear();
      showAlert({ title: 'Success', text: 'News Uploaded Successfully' });
    });
  };

  // The name picked from `options` is both what is shown and what is sent as `news_privacy`, so
  // translating these two words would change the request. The text beside the button is the name
  // of the first attachment and goes blank after `clear`.
  return (
    <FormPage ButtonText={t('SUBMIT_BUTTON')} onPressSubmit={submit} saving={busy} preparing={picture.preparing}>
      <FormDropdown
        options={['Privacy', 'Public']}
        defaultValue={t('Privacy')}
        value={privacy}
        onSelect={(_, name) => setPrivacy(name)}
      />
      <FormTextInput value={title} onChangeText={setTitle} placeHolder={t('LISTITEM_TITLE_TEXT')} />
      <TextInputArea value={content} onChangeText={setContent} placeHolder={t('Content')} />
      <View style={styles.row}>
        <Pressable
          onPress={picture.picPhoto}
          role="button"
          style={({ pressed }) => [styles.button, pressed && styles.pressed]}
        >
          <Text style={styles.label}>Select Attachment</Text>
        </Pressable>
        <Text style={styles.name} numberOfLines={1}>
          {picture.GalleryImages[0]?.name}
        </Text>
      </View>
    </FormPage>
  );
}

/**
 * `flex: 1` on the name gives it the width that the button leaves, within which a long file name
 * is cut to one line.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, marginVertical: 6 },
  button: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 6,
    backgroundColor: theme.faint,
  },
  pressed: { opacity: 0.7 },
  label: { color: 'white', fontSize: 14, fontWeight: '600' },
  name: { flex: 1, color: theme.text, fontSize: 14 },
});
