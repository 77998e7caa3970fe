/*
 * Lists the guardians held in this module, one card each, under a header with the title it was
 * launched with. A press opens the detail scene with the student's parameters and the pressed
 * guardian merged into one object. The two interfaces here are thus the contract between both
 * screens, and the scene table builds its parameter types from them.
 */
import { FlatList, Image, type ImageSourcePropType, Pressable, StyleSheet, Text, View } from 'react-native';
import { scenes, useScene } from '@/core/scenes';
import { Marquee } from '@/ui/Marquee';
import { ScreenHeader } from '@/ui/ScreenHeader';
import { theme } from '@/ui/theme';

/** The student whose guardians these are. */
export interface GuardianLaunch {
  /**
   * Becomes the header of the list; the detail scene shows a heading of its own.
   */
  title: string;
  firstname?: string;
  lastname?: string;
  /**
   * A string that the detail scene wraps in { uri }, unlike imageparent, which is an image source
   * already.
   */
  profileimage?: string;
  admissionnumber?: string | number;
}

/**
 * Spread after GuardianLaunch into the same object, so the two must not share a field name: the
 * guardian's value would replace the student's. Hence guardianname beside firstname, and
 * imageparent beside profileimage.
 */
export interface Guardian {
  /**
   * Also the key of the row, so it must be unique in the list.
   */
  relation: string;
  guardianname: string;
  number: string;
  email: string;
  address: string;
  imageparent: ImageSourcePropType;
}

/**
 * Spread first in each entry below, so that a field written out in the entry wins over the one
 * from here.
 */
const PLACEHOLDER = { number: '000 000 0000', email: 'name@example.com', address: 'Address' };

/**
 * The pictures are given to require as literal paths, because the bundler has to find them at
 * build time; a path put together at run time would not be packed.
 */
const guardians: Guardian[] = [
  {
    ...PLACEHOLDER,
    relation: 'Father',
    guardianname: 'Father’s Name',
    imageparent: require('../../../assets/father-photo.png'),
  },
  {
    ...PLACEHOLDER,
    relation: 'Mother',
    guardianname: 'Mother’s Name',
    imageparent: require('../../../assets/mother-photo.png'),
  },
];

/** A student's guardians; nothing fills their details yet. No door leads here at present. */
export default function GuardianScreen(launch: GuardianLaunch) {
  // Everything in launch travels on with the press, title included. Since item is spread last, its
  // fields would win over equal names.
  return (
    <View style={styles.page}>
      <ScreenHeader headerTitle={launch.title} onLeftPress={useScene().back} />
      <FlatList
        data={guardians}
        keyExtractor={({ relation }) => relation}
        contentContainerStyle={styles.list}
        renderItem={({ item }) => (
          <Pressable
            role="button"
            onPress={() => scenes.open('parentdetail', { ...launch, ...item })}
            style={styles.card}
          >
            <Text style={styles.strip}>{`Relation : ${item.relation}`}</Text>
            <View style={styles.body}>
              <Image source={item.imageparent} style={styles.picture} />
              <View style={styles.lines}>
                <View style={styles.line}>
                  <Text style={styles.label}>{'Name :   '}</Text>
                  <Marquee text={item.guardianname} pass={2200} delay={1000} rest={1000} />
                </View>
                <View style={styles.line}>
                  <Text style={styles.label}>Mobile: </Text>
                  <Text>{item.number}</Text>
                </View>
                <View style={styles.line}>
                  <Text style={styles.label}>{'Email ID:   '}</Text>
                  <Marquee text={item.email} pass={1000} delay={500} rest={1500} />
                </View>
              </View>
            </View>
          </Pressable>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { padding: 12, gap: 12 },
  card: { borderRadius: 8, overflow: 'hidden', backgroundColor: 'white', borderWidth: 1, borderColor: theme.line },
  strip: { padding: 10, backgroundColor: theme.accent, color: theme.main, fontWeight: '600' },
  body: { flexDirection: 'row', padding: 12, gap: 14 },
  picture: { width: 100, height: 100, borderWidth: 1, borderColor: 'lightgray' },
  lines: { flex: 1, justifyContent: 'space-around' },
  line: { flexDirection: 'row' },
  label: { color: theme.main, fontWeight: '500' },
});
