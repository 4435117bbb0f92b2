import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

const WIDTH = 20;

/** Put after a scrolling row, it fades the row's end into `ground` (a six-digit colour). */
export function FadingEdge({ ground }: { ground: string }) {
  return (
    <View style={styles.edge}>
      <LinearGradient
        colors={[`${ground}00`, ground]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  edge: { alignSelf: 'stretch', width: WIDTH, marginLeft: -WIDTH, pointerEvents: 'none' },
});
