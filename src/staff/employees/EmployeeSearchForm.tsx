/*
 * Lays out a form with a dropdown for the department, then a field for the employee's code or,
 * after an "or", one for the mobile number. It holds no state, and its inputs share one handler
 * that does nothing.
 */
import { StyleSheet, Text, View } from 'react-native';
import { goingOn, t } from '@/i18n';
import { FormDropdown } from '@/ui/form/Dropdown';
import { FormPage } from '@/ui/form/FormPage';
import { FormTextInput, InputComponent } from '@/ui/form/FormTextInput';
import { theme } from '@/ui/theme';

/**
 * Stands in one place, so the inputs get the same function on each render.
 */
const ignore = () => {};

/** How employees will be searched for. Nothing answers it yet. No door leads here at present. */
export const EmployeeSearchForm = () => (
  <FormPage>
    <Title text={t('PROFILE_DEPARMTMENT_NAME')} />
    <FormDropdown defaultValue={t('PICKER_SELECT_STREAM')} onSelect={ignore} />
    <View style={styles.line} />
    <Title text={t('SEARCH_BUTTON_TEXT')} />
    <FormTextInput value="" onChangeText={ignore} placeHolder={t('EMPLOYEE_CODE_TEXT')} />
    <Text style={styles.or}>{t('LIBRARY_OR_TEXT')}</Text>
    <InputComponent onChangeText={ignore} placeHolder={t('PROFILE_MOBILE_TEXT')} />
    <View style={styles.line} />
  </FormPage>
);

/**
 * Declared below the form that uses it, which works because the form's body runs only when it is
 * rendered, after the module has loaded.
 */
const Title = ({ text }: { text: string }) => <Text style={styles.title}>{`${goingOn(text)} :`}</Text>;

const styles = StyleSheet.create({
  title: { marginTop: 12, color: theme.main, fontSize: 15, fontWeight: '600' },
  line: { height: 1, marginVertical: 12, backgroundColor: theme.line },
  or: { color: theme.main, textAlign: 'center' },
});
