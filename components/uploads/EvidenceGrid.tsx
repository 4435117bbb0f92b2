import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { PictureTile } from '#/components/form/rows/PictureTile';
import { space } from '#/core/constants/theme';
import { ImageBrowserTool } from '#/core/media/ImageBrowserTool';
import { pickPictures } from '#/core/media/pickPictures';
import { device } from '#/core/platform/device';
import { handleImageUrl } from '#/core/text/addresses';
import type { usePictureUploads } from '#/core/uploads/usePictureUploads';
import { CommonUpload } from './CommonUpload';

const COLUMNS = 4;
const GAP = space.lg;
/** The card's margins and paddings. */
const SIDES = 2 * (space.md + space.lg);

interface EvidenceGridProps {
  uploads: ReturnType<typeof usePictureUploads>;
  /** What the pictures are. */
  title?: string;
  disabled?: boolean;
  /** On iOS the user chooses between album and camera first. Elsewhere each press gives one picture. */
  offersCamera?: boolean;
}

const view = (url: string | undefined) =>
  ImageBrowserTool.showImage([{ type: 'image', url: handleImageUrl(url) ?? undefined }], 0);

export function EvidenceGrid({ uploads, title = '截图', disabled, offersCamera }: EvidenceGridProps) {
  const { pictures, hasRoom, pick, pickFrom, remove } = uploads;
  const size = Math.floor((useWindowDimensions().width - SIDES - GAP * (COLUMNS - 1)) / COLUMNS);
  const [isAsking, setAsking] = useState(false);

  function add() {
    if (!offersCamera) pick();
    else if (device.os === 'ios') setAsking(true);
    else pickFrom(() => pickPictures());
  }

  return (
    <>
      <View style={styles.grid}>
        {(hasRoom ? [...pictures, undefined] : pictures).map((picture, index) => (
          <PictureTile
            key={index}
            title={picture ? `第${index + 1}张${title}` : title}
            address={picture?.url ?? null}
            size={size}
            isUploading={false}
            disabled={disabled}
            onAdd={add}
            onView={() => view(picture?.url)}
            onDelete={picture && (() => remove(picture))}
          />
        ))}
      </View>
      <CommonUpload
        visible={isAsking}
        label={`上传${title}`}
        uploads={uploads}
        onClose={() => setAsking(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
});
