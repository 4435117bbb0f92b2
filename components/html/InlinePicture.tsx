import { Platform, StyleSheet, View } from 'react-native';
import { Picture } from '#/components/picture/Picture';

/** A small square picture inside a `Text`, such as an emoji. */
export function InlinePicture({ uri, label, size }: { uri: string; label: string; size: number }) {
  const box = { width: size, height: size };
  return (
    <View style={[box, styles.onLine]}>
      <Picture uri={uri} label={label} fit="contain" style={box} />
    </View>
  );
}

const styles = StyleSheet.create({
  // By default a picture stands on the baseline, too high beside the letters.
  onLine: Platform.select<object>({
    web: { verticalAlign: 'text-bottom', marginHorizontal: 1 },
    default: { transform: [{ translateY: 3 }] },
  }),
});
