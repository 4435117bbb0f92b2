/*
 * Lays out uploaded pictures in rows of four, followed by a tile for the upload in progress and
 * one for adding more. All state lives in the `uploads` object that the caller passes in; the grid
 * only draws it and calls its functions. `CommonUpload` wraps the grid to supply `add`, which may
 * ask for album or camera, whereas `pick` skips that question.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { PictureTile } from '#/components/form/rows/PictureTile';
import { space } from '#/core/constants/theme';
import { ImageBrowserTool } from '#/core/media/ImageBrowserTool';
import type { usePictureUploads } from '#/core/uploads/usePictureUploads';
import { CommonUpload } from './CommonUpload';

const COLUMNS = 4;
const GAP = space.lg;
/** The card's margins and paddings. */
const SIDES = 2 * (space.md + space.lg);

interface EvidenceGridProps {
  uploads: ReturnType<typeof usePictureUploads>;
  /** What the pictures are called. */
  title?: string;
  disabled?: boolean;
  /** Offers the camera on iOS, and elsewhere one picture for each press. Otherwise the user can pick several. */
  offersCamera?: boolean;
  /** Whether a press on a picture shows it large. */
  canView?: boolean;
}

/**
 * The viewer gets a list of one, so it can't be swiped on to the other pictures.
 */
const view = (url: string) => ImageBrowserTool.showImage([{ type: 'image', url }], 0);

export function EvidenceGrid({
  uploads,
  title = '截图',
  disabled,
  offersCamera,
  canView = true,
}: EvidenceGridProps) {
  // During an upload the add tile needs a `room` above 1, since one place is left for the pending
  // picture.
  const { pictures, drawnFrom, isUploading, room, pick, remove, takeBack } = uploads;
  // Rounded down, because tiles a fraction too wide would wrap the fourth onto the next row. If
  // `SIDES` were 40 and `GAP` 12, a window of 375 would give (375 - 40 - 36) / 4 = 74.75, so 74.
  const size = Math.floor((useWindowDimensions().width - SIDES - GAP * (COLUMNS - 1)) / COLUMNS);
  const tile = { size, disabled };

  return (
    <CommonUpload label={`上传${title}`} uploads={uploads}>
      {(add) => (
        <View style={styles.grid}>
          {pictures.map((picture, index) => (
            <PictureTile
              key={index}
              {...tile}
              title={`第${index + 1}张${title}`}
              address={drawnFrom(picture)}
              onView={canView ? () => view(drawnFrom(picture)) : undefined}
              onDelete={() => remove(picture)}
            />
          ))}
          {isUploading && (
            <PictureTile
              {...tile}
              title={`第${pictures.length + 1}张${title}`}
              address={null}
              isUploading
              onDelete={takeBack}
            />
          )}
          {room > (isUploading ? 1 : 0) && (
            <PictureTile {...tile} title={title} address={null} onAdd={offersCamera ? add : pick} />
          )}
        </View>
      )}
    </CommonUpload>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
});
