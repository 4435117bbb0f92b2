import { useRef } from 'react';
import {
  ScrollView,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { RowLabel } from '#/components/form/rows/rowParts';
import { rowStyles } from '#/components/form/rows/rowStyles';
import { useFinding } from '#/components/form/rows/useFinding';
import { FileInfoType } from '#/core/api/upload/upload';
import { space } from '#/core/constants/theme';
import type { FieldCheckResult } from '#/core/forms/values';
import type { PickedMedia } from '#/core/media/pickedMedia';
import { type UploadedPicture, uploadPicture } from '#/core/uploads/pictures';
import { usePictureUploads } from '#/core/uploads/usePictureUploads';
import { GoodsPictureTiles } from './GoodsPictureTiles';

const THROTTLE_MS = 500;
const MOST_PICTURES = 36;
const COLUMNS = 5;
const GAP = 5;
const ROW_GAP = 7;
/** Room for the delete badges, which stick out of the tiles. */
const BADGE_ROOM = 5;
/** The card's margins and paddings. */
const SIDES = 4 * space.md + BADGE_ROOM;

interface FormUploadImgsProps {
  title?: string;
  isRequired?: boolean;
  maxCount?: number;
  /** Read only once: give the row a new `key` when the form itself changes the pictures. */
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
  const size = Math.floor((useWindowDimensions().width - SIDES - GAP * (COLUMNS - 1)) / COLUMNS);
  const grid = useRef<ScrollView>(null);
  const hasGrown = useRef(false);
  const [finding, dropFinding] = useFinding(props.checkResult);

  async function upload(file: PickedMedia) {
    const outcome = await uploadPicture(file, FileInfoType.GoodsPicture);
    if (outcome.ok) {
      dropFinding();
      hasGrown.current = true;
    }
    return outcome;
  }

  function showNewest() {
    if (hasGrown.current) grid.current?.scrollToEnd();
    hasGrown.current = false;
  }

  const uploads = usePictureUploads({
    max: maxCount,
    initial: props.uploadedImgs,
    inTurn: true,
    upload,
    deletion: 'first',
    onChange: props.uploadSuccess,
  });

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
        <GoodsPictureTiles uploads={uploads} title={title} size={size} throttleMs={THROTTLE_MS} />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: space.md, gap: space.sm },
  grid: { flexDirection: 'row', flexWrap: 'wrap', columnGap: GAP, rowGap: ROW_GAP, paddingTop: BADGE_ROOM },
});
