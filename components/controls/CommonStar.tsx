import Star from 'lucide-react-native/icons/star';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from './Touchable';

const SIZE = 20;
const LIT = '#FFA40D';
const UNLIT = '#E3E5EA';

interface CommonStarProps {
  totalScore?: number;
  /** The initial score. Later changes have no effect. */
  currentScore?: number | string;
  /** Read-only. Hides the unlit stars. */
  isLimitEdit?: boolean;
  scoreIndex?: (score: number) => void;
}

export function CommonStar({ totalScore, currentScore, isLimitEdit = false, scoreIndex }: CommonStarProps) {
  const [score, setScore] = useState(Number(currentScore) || 3);
  const stars = Array.from({ length: totalScore || 5 }, (_, index) => index + 1);

  if (isLimitEdit) {
    return (
      <View accessible role="img" aria-label={`${Math.min(score, stars.length)}星`} style={styles.row}>
        {stars.map((star) => (
          <View key={star} style={styles.place}>
            {star <= score && <Star size={SIZE} color={LIT} fill={LIT} />}
          </View>
        ))}
      </View>
    );
  }

  const choose = (star: number) => {
    setScore(star);
    scoreIndex?.(star);
  };

  return (
    <View role="radiogroup" aria-label="评分" style={styles.row}>
      {stars.map((star) => {
        const color = star <= score ? LIT : UNLIT;
        return (
          <Touchable
            key={star}
            label={`${star}星`}
            role="radio"
            aria-checked={star === score}
            hitSlop={4}
            onPress={() => choose(star)}
            style={styles.place}
          >
            <Star size={SIZE} color={color} fill={color} />
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', height: SIZE, marginBottom: 6 },
  place: { width: SIZE, height: SIZE, marginHorizontal: 4 },
});
