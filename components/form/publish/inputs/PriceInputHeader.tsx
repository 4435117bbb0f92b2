import { LinearGradient } from 'expo-linear-gradient';
import Coins from 'lucide-react-native/icons/coins';
import { StyleSheet, Text } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonWhite } from '#/core/constants/colors';
import { fontSize, primaryGradient, space } from '#/core/constants/theme';

/** The orange bar above the price keypad. A tap on it ends the editing. */
export function PriceInputHeader({ onPress }: { onPress: () => void }) {
  return (
    <Touchable submits label="完成" feedback="none" onPress={onPress}>
      <LinearGradient
        colors={primaryGradient}
        start={{ x: 0, y: 0.5 }}
        end={{ x: 1, y: 0.5 }}
        style={styles.band}
      >
        <Coins size={20} color={CommonWhite} strokeWidth={1.8} />
        <Text style={styles.text}>完成</Text>
      </LinearGradient>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  band: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space.lg,
  },
  text: { fontSize: fontSize.label, fontWeight: '600', color: CommonWhite },
});
