import { type StyleProp, StyleSheet, Text, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { Button } from '#/components/controls/Button';
import { ChipGrid, OptionChip } from '#/components/form/OptionChip';
import { GoodsPictureTiles } from '#/components/form/publish/inputs/GoodsPictureTiles';
import { RowLabel, Veil } from '#/components/form/rows/rowParts';
import { rowStyles } from '#/components/form/rows/rowStyles';
import { FileInfoType } from '#/core/api/upload/upload';
import { space } from '#/core/constants/theme';
import type { PickedMedia } from '#/core/media/pickedMedia';
import { type UploadedPicture, uploadPicture } from '#/core/uploads/pictures';
import { usePictureUploads } from '#/core/uploads/usePictureUploads';
import { AuthorisationSteps } from './AuthorisationSteps';

const THROTTLE_MS = 1500;
const MOST_PICTURES = 36;
const COLUMNS = 4;
/** The width that the screen's and the card's margins and the gaps take up. */
const SIDES = 80;

/** Who takes the pictures: the seller ('self') or the platform ('third'). */
export type PictureMode = 'self' | 'third';

interface UploadShopImgsProps {
  isRequired?: boolean;
  maxCount?: number;
  /** Read once, so set a new `key` when stored pictures arrive. */
  uploadedImgs?: readonly UploadedPicture[];
  selectedType?: PictureMode;
  /** The game offers official screenshots. */
  supportThird?: boolean;
  /**
   * The platform that authorises official screenshots: "wx" by a scan beforehand, all others when the goods are
   * published.
   */
  authType?: string;
  authSuccess?: boolean;
  /** The goods being edited have official screenshots, which cannot be changed. */
  editingAuthSuccess?: boolean;
  extraStyle?: StyleProp<ViewStyle>;
  /** Gets all pictures after each change. */
  uploadSuccess?: (pictures: readonly UploadedPicture[]) => void;
  tapDefaultTips?: () => void;
  /** `tapThird` and `tapSelf` ask the parent for another `selectedType`. */
  tapThird?: () => void;
  tapSelf?: () => void;
  scanCodeAuth?: () => void;
}

const uploadGoodsPicture = (file: PickedMedia) => uploadPicture(file, FileInfoType.GoodsPicture);

/** The goods' pictures in the wizard: the seller's own, or official screenshots of the game account. */
export function UploadShopImgs(props: UploadShopImgsProps) {
  const {
    maxCount = MOST_PICTURES,
    selectedType = 'self',
    supportThird,
    editingAuthSuccess: isLocked,
  } = props;
  const size = Math.floor((useWindowDimensions().width - SIDES) / COLUMNS);
  // Kept in this component, so that uploads continue while the official screenshots are shown.
  const uploads = usePictureUploads({
    max: maxCount,
    initial: props.uploadedImgs,
    upload: uploadGoodsPicture,
    deletion: 'first',
    onChange: props.uploadSuccess,
  });

  return (
    <View style={[rowStyles.ground, styles.block, props.extraStyle, isLocked && rowStyles.untouchable]}>
      <RowLabel
        title="商品图片"
        titleStyle={rowStyles.medium}
        isRequired={props.isRequired}
        onTips={!supportThird && (() => props.tapDefaultTips?.())}
      />
      {supportThird && <ModeChips {...props} selectedType={selectedType} />}
      {supportThird && selectedType === 'third' && <OfficialScreenshots {...props} />}
      {selectedType === 'self' && (
        <>
          <View style={styles.grid}>
            <GoodsPictureTiles
              uploads={uploads}
              title="商品图片"
              size={size}
              throttleMs={THROTTLE_MS}
              disabled={isLocked}
            />
          </View>
          <Text style={rowStyles.description}>
            {`最多可上传${maxCount}张，单张图片需小于20M，支持jpg，gif，bmp，png格式。不能带有QQ号、联系方式、广告等违规信息。`}
          </Text>
        </>
      )}
      {isLocked && <Veil />}
    </View>
  );
}

function ModeChips(props: UploadShopImgsProps) {
  const { selectedType, authType, authSuccess, editingAuthSuccess } = props;
  const isSettled = authSuccess || (authType === 'wx' && editingAuthSuccess);
  const modes = [
    { mode: 'third', label: '官方截图', onPress: () => props.tapThird?.() },
    { mode: 'self', label: '自行截图', onPress: () => props.tapSelf?.() },
  ].slice(0, isSettled ? 1 : 2);
  return (
    <ChipGrid columns={modes.length}>
      {modes.map(({ mode, ...chip }) => (
        <OptionChip
          key={mode}
          {...chip}
          shape="pill"
          height={36}
          chosen={mode === selectedType}
          disabled={editingAuthSuccess}
        />
      ))}
    </ChipGrid>
  );
}

function OfficialScreenshots({
  authType,
  authSuccess,
  editingAuthSuccess,
  scanCodeAuth,
}: UploadShopImgsProps) {
  const isWeChat = authType === 'wx';
  const isAuthorised = authSuccess || editingAuthSuccess;
  return (
    <>
      <AuthorisationSteps isWeChat={isWeChat} />
      {isWeChat && (
        <Button
          label={isAuthorised ? '已授权' : '去扫码授权'}
          disabled={isAuthorised}
          onPress={scanCodeAuth}
          // With `editingAuthSuccess`, the `Veil` already dims the button.
          style={isAuthorised && { opacity: authSuccess ? 0.6 : 1 }}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  block: { paddingVertical: space.md, gap: space.md },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: space.sm },
});
