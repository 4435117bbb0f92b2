import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { PictureTile } from '#/components/form/rows/PictureTile';
import { space } from '#/core/constants/theme';
import { ImageBrowserTool } from '#/core/media/ImageBrowserTool';
import { handleImageUrl } from '#/core/text/addresses';
import type { usePictureUploads } from '#/core/uploads/usePictureUploads';

const COLUMNS = 4;
const GAP = space.lg;
/** The card's margins and paddings. */
const SIDES = 2 * (space.md + space.lg);

interface EvidenceGridProps {
  uploads: ReturnType<typeof usePictureUploads>;
  disabled: boolean;
}

const view = (url: string | undefined) =>
  ImageBrowserTool.showImage([{ type: 'image', url: handleImageUrl(url) ?? undefined }], 0);

export function EvidenceGrid({ uploads: { pictures, hasRoom, pick, remove }, disabled }: EvidenceGridProps) {
  const size = Math.floor((useWindowDimensions().width - SIDES - GAP * (COLUMNS - 1)) / COLUMNS);
  return (
    <View style={styles.grid}>
      {(hasRoom ? [...pictures, undefined] : pictures).map((picture, index) => (
        <PictureTile
          key={index}
          title={picture ? `第${index + 1}张截图` : '截图'}
          address={picture?.url ?? null}
          size={size}
          isUploading={false}
          disabled={disabled}
          onAdd={pick}
          onView={() => view(picture?.url)}
          onDelete={picture && (() => remove(picture))}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
});
