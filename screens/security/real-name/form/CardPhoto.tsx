import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Button } from '#/components/controls/Button';
import { PictureTile } from '#/components/form/rows/PictureTile';
import { useFormPicture } from '#/components/form/rows/useFormPicture';
import { Card } from '#/components/layout/Card';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { FileInfoType } from '#/core/api/upload/upload';
import { space } from '#/core/constants/theme';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { ImageBrowserTool } from '#/core/media/ImageBrowserTool';
import { pickPictures } from '#/core/media/pickPictures';
import { handleImageUrl } from '#/core/text/addresses';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { ExampleImageModal } from './ExampleImageModal';

const MOST_BYTES = 20 * 1024 ** 2;

async function pickCardPhoto() {
  const [photo] = await pickPictures();
  if (!photo) return [];
  if ((photo.fileSize ?? 0) <= MOST_BYTES) return [photo];
  ToastUtil.showText('上传失败，图片最大20M');
  return [];
}

interface CardPhotoProps {
  address: string | undefined;
  onChange: (address: string | undefined) => void;
}

/** The photo of the card's front. One that is still on its way when this goes is dropped. */
export function CardPhoto({ address, onChange }: CardPhotoProps) {
  const [showsExample, setShowsExample] = useState(false);
  const isMounted = useIsMounted();
  const { add, isUploading } = useFormPicture({
    fileInfoType: FileInfoType.ChatPicture,
    onUploaded: ({ url }) => isMounted() && onChange(url),
    onDeleted: () => {},
  });
  const example = (
    <Button label="查看实例" variant="text" size="small" onPress={() => setShowsExample(true)} />
  );

  return (
    <Card title="上传证件" action={example} style={styles.card}>
      <Text style={[CommonStyle.text12LightStyle, styles.tip]}>
        请上传证件照正面，支持jpg、gif、bmp、png格式，单张图片不超过20M。
      </Text>
      <PictureTile
        title="证件照"
        address={address ?? null}
        size={100}
        isUploading={isUploading}
        onAdd={() => add(pickCardPhoto)}
        onView={() => ImageBrowserTool.showImage([{ type: 'image', url: handleImageUrl(address) ?? '' }], 0)}
        onDelete={() => onChange(undefined)}
      />
      <ExampleImageModal visible={showsExample} closeClick={() => setShowsExample(false)} />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { padding: space.lg },
  tip: { marginBottom: space.md, lineHeight: 18 },
});
