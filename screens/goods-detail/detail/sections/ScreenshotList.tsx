import { StyleSheet, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Picture } from '#/components/picture/Picture';
import { CommonLineColor } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import { useRowsInReach } from './useRowsInReach';

const HEIGHT = 219;

/** What the picture viewer shows. */
export interface Viewing {
  title: string;
  pictures: string[];
  index: number;
}

interface ScreenshotListProps {
  /** What the pictures show, for their accessible names. */
  name: string;
  pictures: string[];
  onPress: (index: number) => void;
}

/** There can be a hundred pictures, so those far away are empty boxes. */
export function ScreenshotList({ name, pictures, onPress }: ScreenshotListProps) {
  const { frame, isInReach } = useRowsInReach(HEIGHT + space.xs);
  return (
    <View {...frame} collapsable={false} style={styles.list}>
      {pictures.map((uri, index) => (
        <Touchable key={index} label={`${name} 第${index + 1}张`} onPress={() => onPress(index)}>
          {isInReach(index) ? <Picture uri={uri} style={styles.picture} /> : <View style={styles.picture} />}
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: space.xs },
  picture: { height: HEIGHT, borderRadius: radius.md, backgroundColor: CommonLineColor },
});
