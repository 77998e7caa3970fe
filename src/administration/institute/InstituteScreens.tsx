/*
 * Lists the institutes of a principal and opens a page of facts for the one pressed. The gate asks
 * for the permission first; then Institutes loads the rows, and a press turns the row into the
 * detail keys through detailsOf. InstituteListScreen adds the title and language it was launched
 * with and opens the instdetails scene, whose screen draws the facts from that bag alone, without
 * asking the server again.
 */
import { Image, Pressable, StyleSheet, Text } from 'react-native';
import type { TileScenes } from '@/core/launchParams';
import { askPage, rowsAlone } from '@/core/pages';
import { scenes } from '@/core/scenes';
import { usePagedList } from '@/core/usePagedList';
import { usePermissions } from '@/core/usePermissions';
import { useWhose } from '@/core/whose';
import { Icon } from '@/ui/Icon';
import { PagedRows } from '@/ui/PagedRows';
import { Gate } from '@/ui/Tabs';
import { theme } from '@/ui/theme';
import { InfoPage } from '../InfoPage';

type Value = string | null;

/** An institute as its principal reads it. */
interface InstituteRow {
  name?: string;
  logo?: string;
  address?: Value;
  mobile?: Value;
  email?: Value;
  fax?: Value;
  admin_contact_person?: Value;
  language_code?: Value;
  institution_code?: Value;
  CityRef?: { city_name?: string } | null;
  StateRef?: { state_name?: string } | null;
  CountryRef?: { country_name?: string } | null;
}

/**
 * Apart from title and Language, the keys are those that detailsOf produces, and the detail screen
 * reads them by these exact names. Capitals count: Address and Email stand beside fax and mobile.
 */
export interface InstituteBag {
  title: string;
  Name?: string;
  logo?: string;
  fax?: Value;
  Address?: Value;
  contact_person?: Value;
  Email?: Value;
  /** The user's own; those of the institute are `Languages`. */
  Language?: string;
  /**
   * Filled from the row's language_code by detailsOf.
   */
  Languages?: Value;
  mobile?: Value;
  code?: Value;
  city?: string;
  country?: string;
  state?: string;
}

/** The institutes of a principal. */
export function InstituteListScreen(launch: TileScenes['admInstittues']) {
  const permission = usePermissions('INST_DTL');
  // Both are passed on with every institute that is opened. detailsOf yields neither a title nor a
  // Language, so spreading the institute after them cannot overwrite either.
  const { title, Language } = launch;
  return (
    <Gate
      permission={permission.of('INST_DTL_Show')}
      render={() => (
        <Institutes
          path="api/institutiondetails/getInstituteDetailsForPrinciple"
          onPress={(institute) => scenes.open('instdetails', { title, Language, ...institute })}
        />
      )}
    />
  );
}

interface Props {
  path: string;
  /**
   * Receives the result of detailsOf, not the server's row. The type is derived from that
   * function, so a key added or renamed there reaches the callers' types by itself.
   */
  onPress: (institute: ReturnType<typeof detailsOf>) => void;
}

/** What the page of an institute is handed of it. */
const detailsOf = (row: InstituteRow) => ({
  Name: row.name,
  logo: row.logo,
  fax: row.fax,
  Address: row.address,
  contact_person: row.admin_contact_person,
  Email: row.email,
  Languages: row.language_code,
  mobile: row.mobile,
  code: row.institution_code,
  city: row.CityRef?.city_name,
  country: row.CountryRef?.country_name,
  state: row.StateRef?.state_name,
});

/**
 * The path and the press handler come from the caller, so the same list can serve another
 * endpoint, as long as it answers with rows shaped like InstituteRow and needs no more than
 * institute_id.
 */
export function Institutes({ path, onPress }: Props) {
  const { institute_id } = useWhose();
  // The callback ignores the page number and sends none; rowsAlone is spread into the request
  // instead.
  const list = usePagedList(() => askPage<InstituteRow>({ path, form: { institute_id }, ...rowsAlone }), undefined);
  return (
    <PagedRows
      list={list}
      renderItem={(row) => (
        <Pressable
          role="button"
          style={({ pressed }) => [styles.row, pressed && styles.pressed]}
          onPress={() => onPress(detailsOf(row))}
        >
          <Image source={{ uri: row.logo }} style={styles.logo} resizeMode="contain" />
          <Text style={styles.name}>{row.name}</Text>
          <Icon name="chevron-right" />
        </Pressable>
      )}
    />
  );
}

/** Where an institute is, and how it is reached. */
export const InstituteDetailScreen = ({ Name, logo, ...institute }: InstituteBag) => (
  <InfoPage
    picture={logo}
    size={70}
    name={Name}
    pass={3500}
    facts={[
      ['INSTITUTE_ADDRESS_TEXT', institute.Address],
      ['INSTITUTE_CITY_TEXT', institute.city],
      ['INSTITUTE_STATE_TEXT', institute.state],
      ['INSTITUTE_MOBILE_TEXT', institute.mobile],
      ['INSTITUTE_EMAIL_TEXT', institute.Email],
      ['INSTITUTE_FAX_TEXT', institute.fax],
      ['INSTITUTE_COUNTRY_TEXT', institute.country],
      ['Languages_TEXT', institute.Language],
    ]}
  />
);

/**
 * The name takes all the width that the logo and the arrow leave, which keeps the arrow at the
 * right edge whatever the length of the name.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    padding: 12,
    borderBottomWidth: 1,
    borderBottomColor: theme.line,
    backgroundColor: theme.card,
  },
  pressed: { backgroundColor: theme.page },
  logo: { width: 50, height: 50, backgroundColor: theme.page },
  name: { flex: 1, color: theme.main, fontSize: 15, fontWeight: '500' },
});
