import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Picture } from '#/components/picture/Picture';
import { CommonLineColor, CommonWhite } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import { type PictureSize, watermarked } from '#/core/goods/pictures';
import { type ImageBrowserItem, viewerPictures } from '#/core/media/imageBrowserItem';

const SLOTS = [0, 1, 2];

export interface ThumbnailStripProps {
  paths: readonly string[] | undefined;
  thumbnailSize?: PictureSize;
  /** Gets all the pictures, in full size, and the place of the tapped one. */
  onPressPicture: (pictures: ImageBrowserItem[], index: number) => void;
}

/** The first three pictures, each a third of the free width. The last one says how many there are. */
export function ThumbnailStrip({ paths, thumbnailSize = '164a90webp', onPressPicture }: ThumbnailStripProps) {
  if (!paths?.length) return null;
  const last = Math.min(paths.length, SLOTS.length) - 1;

  return (
    <View style={styles.strip}>
      {SLOTS.map((index) =>
        index > last ? (
          <View key={index} style={styles.slot} />
        ) : (
          <Touchable
            key={index}
            label={`查看第${index + 1}张截图`}
            onPress={() => onPressPicture(viewerPictures(paths.map((path) => watermarked(path))), index)}
            style={styles.slot}
          >
            <Picture uri={watermarked(paths[index], thumbnailSize)} style={styles.picture} />
            {index === last && <Text style={styles.count}>{paths.length}</Text>}
          </Touchable>
        ),
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', gap: 6 },
  slot: { flex: 1 },
  picture: { height: 70, borderRadius: radius.md, backgroundColor: CommonLineColor },
  count: {
    position: 'absolute',
    right: space.xs,
    bottom: space.xs,
    minWidth: 20,
    paddingHorizontal: 5,
    borderRadius: radius.md,
    overflow: 'hidden',
    backgroundColor: 'rgba(0,0,0,0.6)',
    fontSize: 11,
    lineHeight: 16,
    textAlign: 'center',
    color: CommonWhite,
  },
});
