import { StyleSheet } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Picture } from '#/components/picture/Picture';
import { ImageBrowserTool } from '#/core/media/ImageBrowserTool';

interface ThumbnailProps {
  /** All pictures that the viewer shows. */
  addresses: string[];
  /** The one that is drawn here, and that the viewer opens at. */
  index?: number;
  /** Of the corners. */
  radius: number;
}

export function Thumbnail({ addresses, index = 0, radius }: ThumbnailProps) {
  const open = () =>
    ImageBrowserTool.showImage(
      addresses.map((url) => ({ type: 'image', url })),
      index,
    );
  const label = addresses.length > 1 ? `查看第${index + 1}张图片` : '查看图片';
  return (
    <Touchable label={label} onPress={open}>
      <Picture uri={addresses[index]} style={[styles.picture, { borderRadius: radius }]} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  picture: { width: 100, height: 100 },
});
