import type { ReactElement } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Picture } from '#/components/picture/Picture';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonLineColor } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';

export const THUMBNAIL = { width: 60, height: 60, borderRadius: radius.md };

interface ScreenshotItemViewProps {
  address: string;
  name: string;
  onView: () => void;
  onDelete?: () => void;
}

export function ScreenshotItemView({ address, name, onView, onDelete }: ScreenshotItemViewProps) {
  return (
    <View style={[THUMBNAIL, styles.frame]}>
      <Touchable label={`查看${name}`} onPress={onView}>
        <Picture uri={address} style={THUMBNAIL} />
      </Touchable>
      {onDelete && (
        <Touchable label={`删除${name}`} onPress={onDelete} style={styles.delete}>
          <Text style={CommonStyle.text11WhiteStyle}>删除</Text>
        </Touchable>
      )}
    </View>
  );
}

interface ThumbnailsProps {
  /** What the pictures are, for their accessible names. */
  kind: string;
  addresses: string[];
  onView: (index: number) => void;
  onDelete?: (index: number) => void;
  footer?: ReactElement;
}

/** A strip that draws its pictures in small batches: an account can have two hundred. */
export function Thumbnails({ kind, addresses, onView, onDelete, footer }: ThumbnailsProps) {
  return (
    <FlatList
      horizontal
      data={addresses}
      keyExtractor={(address, index) => `${address} ${index}`}
      renderItem={({ item, index }) => (
        <ScreenshotItemView
          address={item}
          name={`第${index + 1}张${kind}`}
          onView={() => onView(index)}
          onDelete={onDelete && (() => onDelete(index))}
        />
      )}
      ListFooterComponent={footer}
      initialNumToRender={6}
      maxToRenderPerBatch={5}
      updateCellsBatchingPeriod={300}
      windowSize={3}
      removeClippedSubviews={false}
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.pictures}
    />
  );
}

const styles = StyleSheet.create({
  frame: { backgroundColor: CommonLineColor, overflow: 'hidden' },
  delete: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.55)',
  },
  strip: { flexGrow: 0, maxWidth: '100%' },
  pictures: { gap: space.sm },
});
