import { StyleSheet, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Picture } from '#/components/picture/Picture';
import { CommonLineColor } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';

/** What the picture viewer is opened on. */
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

export function ScreenshotList({ name, pictures, onPress }: ScreenshotListProps) {
  return (
    <View style={styles.list}>
      {pictures.map((uri, index) => (
        <Touchable key={index} label={`${name} 第${index + 1}张`} onPress={() => onPress(index)}>
          <Picture uri={uri} style={styles.picture} />
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: space.xs },
  picture: { height: 219, borderRadius: radius.md, backgroundColor: CommonLineColor },
});
