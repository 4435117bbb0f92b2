import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { PictureSource } from '#/components/uploads/PictureSource';
import { FileInfoType } from '#/core/api/upload/upload';
import { space } from '#/core/constants/theme';
import type { FormRecord } from '#/core/forms/records';
import { useUntilRedraw } from '#/core/hooks/useUntilRedraw';
import { ImageBrowserTool } from '#/core/media/ImageBrowserTool';
import { viewerPictures } from '#/core/media/imageBrowserItem';
import { device } from '#/core/platform/device';
import { handleImageUrl } from '#/core/text/addresses';
import { explainFailedUpload } from '#/core/uploads/commonUpload';
import { numericFileName } from '#/core/uploads/fileNames';
import { PictureTile } from './PictureTile';
import { RowLabel } from './rowParts';
import { rowStyles } from './rowStyles';
import { useFormPicture } from './useFormPicture';

const IOS_UPLOAD = {
  nameOf: numericFileName,
  onUploadFailed: explainFailedUpload,
};

interface UpLoadImgViewProps {
  item: FormRecord;
  /** Gets "" after a delete. */
  uploadSuccess?: (address: string) => void;
}

/** The picture row of the compact layout. */
export function UpLoadImgView(props: UpLoadImgViewProps) {
  const { item, uploadSuccess } = props;
  const { width } = useWindowDimensions();
  const [value, setValue] = useUntilRedraw(props, item.Value);

  function report(address: string) {
    setValue(address);
    uploadSuccess?.(address);
  }

  const picture = useFormPicture({
    ...(device.os === 'ios' && IOS_UPLOAD),
    fileInfoType: FileInfoType.FormPicture,
    deletesQuietly: true,
    onUploaded: ({ url }) => report(url),
    onDeleted: () => report(''),
  });

  const address = handleImageUrl(value);

  return (
    <View style={[rowStyles.ground, rowStyles.ruled, styles.row]}>
      <RowLabel title={item.FldName} isRequired={item.IsRequired} titleStyle={styles.title} />
      <View style={styles.line}>
        <PictureSource label={`上传${item.FldName}`} onChoose={picture.add}>
          {(add) => (
            <PictureTile
              title={item.FldName}
              address={address}
              size={width / 4 - 15}
              isUploading={picture.isUploading}
              onAdd={add}
              onView={() => ImageBrowserTool.showImage(viewerPictures([address]))}
              onDelete={() => picture.remove(address ?? '')}
            />
          )}
        </PictureSource>
        <Text style={[rowStyles.tips, styles.tips]}>{item.MDefaultTip}</Text>
      </View>
      {item.MFldDesc ? <Text style={rowStyles.description}>{item.MFldDesc}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: 14, gap: 10 },
  title: { maxWidth: '100%' },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.md },
  tips: { flex: 1 },
});
