import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/ui/Icon';
import { theme } from '@/ui/theme';

/** What is said up to which score. */
const verdictOn = (score: number) => {
  if (score <= 30) return { trophies: 1, praise: 'You need to work hard', told: `You scored ${score}%` };
  const told = `Congrats you scored ${score}% `;
  return score < 60
    ? { trophies: 2, praise: 'You are good', told }
    : { trophies: 3, praise: 'You are the master', told };
};

/** How an exam went, in percent. The server judges the answers, so no screen knows a score to show. */
export function ScoreBannerV1({ score }: { score: number }) {
  const { trophies, praise, told } = verdictOn(score);
  return (
    <View style={styles.banner}>
      <View style={styles.trophies}>
        {Array.from({ length: trophies }, (_, at) => (
          <Icon key={at} name="award" size={36} color={theme.accent} />
        ))}
      </View>
      <Text style={styles.praise}>{praise}</Text>
      <Text style={styles.told}>{told}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { alignItems: 'center', gap: 10, padding: 24, backgroundColor: theme.main },
  trophies: { flexDirection: 'row', gap: 8 },
  praise: { color: 'white', fontSize: 20, fontWeight: '700', textAlign: 'center' },
  told: { color: 'white', fontSize: 16, textAlign: 'center' },
});
