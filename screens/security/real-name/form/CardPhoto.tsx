/*
 * Lets the user add, view and remove one photo of a card, and reports its URL to the parent. A
 * chosen picture passes a size check before usePictureUploads takes it; the hook then holds the
 * list from which the tile is drawn. The parent hears of changes through onChange alone and keeps
 * the URL itself. A separate dialog shows an example photo.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Button } from '#/components/controls/Button';
import { PictureTile } from '#/components/form/rows/PictureTile';
import { Card } from '#/components/layout/Card';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { PictureSource } from '#/components/uploads/PictureSource';
import { FileInfoType } from '#/core/api/upload/upload';
import { space } from '#/core/constants/theme';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { ImageBrowserTool } from '#/core/media/ImageBrowserTool';
import type { PicturePicker } from '#/core/media/pickPictures';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { uploadPicture } from '#/core/uploads/pictures';
import { usePictureUploads } from '#/core/uploads/usePictureUploads';
import { ExampleImageModal } from './ExampleImageModal';

/**
 * 20,971,520 bytes. A file of exactly this size still passes, since only a larger one is refused.
 */
const MOST_BYTES = 20 * 1024 ** 2;

/**
 * Asks the picker for one picture and refuses it with a toast if it is too large. A picture
 * without a fileSize counts as 0 bytes and passes.
 */
async function pickWithinLimit(picker: PicturePicker) {
  const picked = await picker(1);
  // A pick that gave nothing is returned as it is, without the toast.
  if (!picked?.some(({ fileSize = 0 }) => fileSize > MOST_BYTES)) return picked;
  ToastUtil.showText('上传失败，图片最大20M');
  return undefined;
}

interface CardPhotoProps {
  /** Called with the photo's URL, or `undefined` when it was removed. */
  onChange: (address: string | undefined) => void;
}

/** The photo of the card's front. An upload that ends after this has unmounted is dropped. */
export function CardPhoto({ onChange }: CardPhotoProps) {
  const [showsExample, setShowsExample] = useState(false);
  const isMounted = useIsMounted();
  const uploads = usePictureUploads({
    max: 1,
    deletion: 'never',
    upload: (file) => uploadPicture(file, FileInfoType.ChatPicture),
    // After a removal the list is empty, so photo is undefined and the parent clears its URL. The
    // mounted check matters because PermitEntries replaces this component under a new key: a late
    // upload would otherwise put the old photo into a form that has been started afresh.
    onChange: ([photo]) => isMounted() && onChange(photo?.url),
  });
  // With no photo in the list the tile gets a null address, and its delete action is
  // uploads.takeBack in place of uploads.remove.
  const [photo] = uploads.pictures;
  const address = photo && uploads.drawnFrom(photo);
  const example = (
    <Button label="查看实例" variant="text" size="small" onPress={() => setShowsExample(true)} />
  );

  return (
    <Card title="上传证件" action={example} style={styles.card}>
      <Text style={[CommonStyle.text12LightStyle, styles.tip]}>
        请上传证件照正面，支持jpg、gif、bmp、png格式，单张图片不超过20M。
      </Text>
      <PictureSource
        label="上传证件照"
        onChoose={(picker) => uploads.pickFrom(() => pickWithinLimit(picker))}
      >
        {(add) => (
          <PictureTile
            title="证件照"
            address={address ?? null}
            size={100}
            isUploading={uploads.isUploading}
            onAdd={add}
            onView={() => ImageBrowserTool.showImage([{ type: 'image', url: address }], 0)}
            onDelete={photo ? () => uploads.remove(photo) : uploads.takeBack}
          />
        )}
      </PictureSource>
      <ExampleImageModal visible={showsExample} closeClick={() => setShowsExample(false)} />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { padding: space.lg },
  tip: { marginBottom: space.md, lineHeight: 18 },
});
