import { memo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { FormRowProps } from '#/components/form/rowTypes';
import { ImageViewerModal } from '#/components/media/ImageViewerModal';
import type { FileInfoType } from '#/core/api/upload/upload';
import { space } from '#/core/constants/theme';
import type { FieldCheckResult } from '#/core/forms/values';
import { useDraft } from '#/core/hooks/useDraft';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { ImageBrowserTool } from '#/core/media/ImageBrowserTool';
import { pickPictures } from '#/core/media/pickPictures';
import { device } from '#/core/platform/device';
import { handleImageUrl } from '#/core/text/addresses';
import { PictureTile } from './PictureTile';
import { RowLabel, Veil } from './rowParts';
import { rowStyles } from './rowStyles';
import { useFinding } from './useFinding';
import { useFormPicture } from './useFormPicture';

const ADDRESS_ALONE = 1;
const DELETE_THROTTLE_MS = 500;

interface FormUploadImgProps extends FormRowProps {
  /** The picture's URL, with or without the file id in front. */
  currentImg?: string | null;
  /** With 1, `uploadSuccess` gets only the URL. Otherwise it gets the URL with the file id in front. */
  type?: number;
  fileInfoType: `${FileInfoType}`;
  defaultTips?: string | null;
  /** Shown only in the confirm style. */
  defaultDesc?: string | null;
  /** Chooses the confirm style. */
  exceptClass?: 'buyconfirm';
  checkResult?: FieldCheckResult;
  disableInteraction?: boolean;
  /** Gets null after a delete. */
  uploadSuccess?: (value: string | null, sectionIndex: number, rowIndex: number) => void;
}

function addressIn(value: string) {
  const bare = value.replace('http:', '').replace('https:', '');
  return handleImageUrl(bare.slice(Math.max(bare.indexOf('//'), 0)));
}

/** The picture row of the publish and confirm layouts. */
export const FormUploadImg = memo(function FormUploadImg(props: FormUploadImgProps) {
  const { title, defaultTips, defaultDesc, disableInteraction, sectionIndex = 0, rowIndex = 0 } = props;
  const [value, setValue] = useDraft(props.currentImg ?? '');
  const [isViewing, setViewing] = useState(false);
  const [finding, dropFinding] = useFinding(props.checkResult);
  const address = addressIn(value);

  const picture = useFormPicture({
    fileInfoType: props.fileInfoType,
    onUploaded(uploaded) {
      const prefixed = uploaded.fileId + uploaded.url;
      setValue(prefixed);
      dropFinding();
      props.uploadSuccess?.(props.type === ADDRESS_ALONE ? uploaded.url : prefixed, sectionIndex, rowIndex);
    },
    onDeleted() {
      setValue('');
      props.uploadSuccess?.(null, sectionIndex, rowIndex);
    },
  });
  const onDelete = useThrottledPress(() => picture.remove(address ?? ''), DELETE_THROTTLE_MS);

  function view() {
    if (device.os === 'ios') ImageBrowserTool.showImage([{ type: 'image', url: address ?? '' }], 0);
    else setViewing(true);
  }

  const isConfirmStyle = props.exceptClass !== undefined;
  const label = (
    <RowLabel
      title={title}
      titleStyle={!isConfirmStyle && rowStyles.medium}
      isRequired={props.isRequired}
      finding={finding}
    />
  );
  const tips = defaultTips ? (
    <Text numberOfLines={4} style={[rowStyles.tips, styles.tips]}>
      {defaultTips}
    </Text>
  ) : null;
  const tile = (
    <PictureTile
      title={title}
      address={address}
      size={isConfirmStyle ? 48 : 56}
      isUploading={picture.isUploading}
      disabled={disableInteraction}
      onAdd={() => picture.add(pickPictures)}
      onView={view}
      onDelete={onDelete}
    />
  );

  return (
    <View
      style={[rowStyles.card, styles.card, props.extraStyle, disableInteraction && rowStyles.untouchable]}
    >
      {isConfirmStyle ? (
        <>
          <View style={styles.line}>
            <View style={styles.column}>
              {label}
              {tips}
            </View>
            {tile}
          </View>
          {defaultDesc ? <Text style={rowStyles.description}>{defaultDesc}</Text> : null}
        </>
      ) : (
        <>
          {label}
          <View style={[styles.line, styles.below]}>
            {tile}
            {tips}
          </View>
        </>
      )}
      {disableInteraction && <Veil />}
      <ImageViewerModal
        show={isViewing}
        images={[{ url: address }]}
        closeViewerModle={() => setViewing(false)}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  card: { paddingVertical: space.md },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.md },
  column: { flex: 1, gap: space.xs },
  below: { marginTop: 14 },
  tips: { flexShrink: 1 },
});
