/*
 * Draws one answer button for each effect and a banner for each of three scores. A press writes
 * the effect and the button's new state above them, where a test can read it.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { AnimatedAnswerButtonV1 } from '@/older/exams/AnimatedAnswerButtonV1';
import { ScoreBannerV1 } from '@/older/exams/ScoreBannerV1';

/** An answer that moves when pressed, in every way that it can, and how exams went. */
const effects = 'bounce flash jello pulse rotate rubberBand shake swing tada wobble toString'.split(' ');

export function Answers() {
  // Holds the last press only, for example "bounce true", then "bounce false".
  const [said, say] = useState('');
  return (
    <View style={{ flex: 1 }}>
      <Text>{said}</Text>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap' }}>
        {effects.map((effect) => (
          <AnimatedAnswerButtonV1
            key={effect}
            text={effect}
            effect={effect}
            _onPress={(chosen) => say(`${effect} ${chosen}`)}
          />
        ))}
      </View>
      {[30, 59.5, 60].map((score) => (
        <ScoreBannerV1 key={score} score={score} />
      ))}
    </View>
  );
}
