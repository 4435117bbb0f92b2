import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Picture } from '#/components/picture/Picture';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { radius, space } from '#/core/constants/theme';
import { ImageBrowserTool } from '#/core/media/ImageBrowserTool';
import { handleImageUrl } from '#/core/text/addresses';

/** A title and a thumbnail, which opens full screen. */
export function RowImgView({ title = '', value }: { title?: string; value?: string | null }) {
  const url = handleImageUrl(value);
  return (
    <View style={[CommonStyle.viewRowBetween, styles.row]}>
      <Text style={[CommonStyle.text14SubTitleStyle, styles.title]}>{title}</Text>
      <Touchable
        label={`查看${title}`}
        disabled={!url}
        onPress={() => ImageBrowserTool.showImage([{ type: 'image', url }], 0)}
      >
        <Picture uri={url} style={styles.thumbnail} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { paddingHorizontal: space.lg, paddingVertical: space.md },
  title: { flexShrink: 1 },
  thumbnail: { width: 50, height: 50, borderRadius: radius.sm },
});
