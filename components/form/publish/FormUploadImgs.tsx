/*
 * Shows the goods' pictures as a grid of tiles, with one more tile for adding while there is room.
 * The list lives in `usePictureUploads`; the tiles, the viewer and the deletion all work on the
 * pictures it returns. An upload that succeeds drops the row's finding and sets a flag, and the
 * next change of the grid's content size then scrolls to the end.
 */
import { useRef } from 'react';
import {
  ScrollView,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { PictureTile } from '#/components/form/rows/PictureTile';
import { RowLabel } from '#/components/form/rows/rowParts';
import { rowStyles } from '#/components/form/rows/rowStyles';
import { useFinding } from '#/components/form/rows/useFinding';
import { FileInfoType } from '#/core/api/upload/upload';
import { space } from '#/core/constants/theme';
import type { FieldCheckResult } from '#/core/forms/values';
import { viewerPictures, watermarked } from '#/core/goods/pictures';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { ImageBrowserTool } from '#/core/media/ImageBrowserTool';
import type { PickedMedia } from '#/core/media/pickedMedia';
import { pickPictures } from '#/core/media/pickPictures';
import { type UploadedPicture, uploadPicture } from '#/core/uploads/pictures';
import { usePictureUploads } from '#/core/uploads/usePictureUploads';

/**
 * Shared by adding, viewing and deleting, but each of them has a throttle of its own.
 */
const THROTTLE_MS = 500;
const MOST_PICTURES = 36;
const COLUMNS = 5;
const GAP = 5;
const ROW_GAP = 7;
/** The delete badges stand out of the tiles. */
const BADGE_ROOM = 5;
/** The card's margins and paddings. */
const SIDES = 4 * space.md + BADGE_ROOM;

const pickCutting = (room: number) => pickPictures(room, { cutsSurplus: true });

interface FormUploadImgsProps {
  title?: string;
  isRequired?: boolean;
  maxCount?: number;
  /** Read once, so key the row anew when the form itself changes them. */
  uploadedImgs?: readonly UploadedPicture[];
  checkResult?: FieldCheckResult;
  extraStyle?: StyleProp<ViewStyle>;
  /** Gets all pictures after each change. */
  uploadSuccess?: (pictures: readonly UploadedPicture[]) => void;
  tapDefaultTips?: () => void;
}

/** The row in which a seller attaches pictures of the goods. */
export function FormUploadImgs(props: FormUploadImgsProps) {
  const { title = '商品图片', maxCount = MOST_PICTURES } = props;
  // Rounded down, because a fraction too much would push the fifth tile onto the next line. If
  // SIDES is 53, a window 390 wide gives (390 - 53 - 20) / 5 = 63.4, so tiles of 63.
  const size = Math.floor((useWindowDimensions().width - SIDES - GAP * (COLUMNS - 1)) / COLUMNS);
  const grid = useRef<ScrollView>(null);
  // A ref, since setting it needs no redraw: `upload` sets it and `showNewest` reads and resets
  // it.
  const hasGrown = useRef(false);
  const [finding, dropFinding] = useFinding(props.checkResult);

  // A failed upload leaves the finding in place. The outcome is handed back in both cases, as the
  // hook needs it to go on.
  async function upload(file: PickedMedia) {
    const outcome = await uploadPicture(file, FileInfoType.GoodsPicture);
    if (outcome.ok) {
      dropFinding();
      hasGrown.current = true;
    }
    return outcome;
  }

  // Runs on a change of content size, when the new tiles have been laid out and the end is where
  // it should be. Without the flag, the first layout of pictures from an earlier entry would
  // scroll as well.
  function showNewest() {
    if (hasGrown.current) grid.current?.scrollToEnd();
    hasGrown.current = false;
  }

  const { pictures, isUploading, room, pickFrom, remove } = usePictureUploads({
    max: maxCount,
    initial: props.uploadedImgs,
    inTurn: true,
    upload,
    deletion: 'first',
    onChange: props.uploadSuccess,
  });
  const add = useThrottledPress(() => pickFrom(pickCutting), THROTTLE_MS);
  // The add tile comes after all pictures, so the index of a picture's tile is also its index in
  // this list.
  const view = useThrottledPress(
    (index: number) => ImageBrowserTool.showImage(viewerPictures(pictures.map(({ url }) => url)), index),
    THROTTLE_MS,
  );
  const drop = useThrottledPress(remove, THROTTLE_MS);

  // The grid grows to about two lines and then scrolls: with tiles of 63 its limit is 2 * (63 + 7)
  // + 5 = 145, while three lines need 208.
  return (
    <View style={[rowStyles.card, styles.card, props.extraStyle]}>
      <RowLabel
        title={title}
        titleStyle={rowStyles.medium}
        isRequired={props.isRequired}
        onTips={() => props.tapDefaultTips?.()}
        finding={finding}
      />
      <ScrollView
        ref={grid}
        nestedScrollEnabled
        keyboardShouldPersistTaps="handled"
        onContentSizeChange={showNewest}
        style={{ maxHeight: 2 * (size + ROW_GAP) + BADGE_ROOM }}
        contentContainerStyle={styles.grid}
      >
        {(room > 0 ? [...pictures, undefined] : pictures).map((picture, index) => (
          <PictureTile
            key={index}
            title={picture ? `第${index + 1}张${title}` : title}
            address={watermarked(picture?.url) ?? null}
            size={size}
            isUploading={isUploading}
            onAdd={add}
            onView={() => view(index)}
            onDelete={picture && (() => drop(picture))}
          />
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * The top padding keeps the badges of the first line inside the scroll view, which would otherwise
 * clip them.
 */
const styles = StyleSheet.create({
  card: { paddingVertical: space.md, gap: space.sm },
  grid: { flexDirection: 'row', flexWrap: 'wrap', columnGap: GAP, rowGap: ROW_GAP, paddingTop: BADGE_ROOM },
});
