import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { PictureTile } from '#/components/form/rows/PictureTile';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonUpload } from '#/components/uploads/CommonUpload';
import { space } from '#/core/constants/theme';
import { usePictureUploads } from '#/core/uploads/usePictureUploads';
import { CardPicture } from './CardPicture';
import { PHOTO_GAP, SIDE } from './measures';

/** The height of an identity card, divided by its width. */
const CARD_SHAPE = 0.63;

interface IdPhotoSlotProps {
  /** Which photo it is, for screen readers. */
  label: string;
  /** What to upload; stands below the tile. */
  title: string;
  shows: 'portrait' | 'emblem' | 'held';
  /** Called with the photo's URL, or "" when it was removed. */
  onChange: (address: string) => void;
}

/** The place for one photo of an identity card. */
export function IdPhotoSlot({ label, title, shows, onChange }: IdPhotoSlotProps) {
  const width = Math.floor((useWindowDimensions().width - 2 * (space.md + SIDE) - PHOTO_GAP) / 2);
  const uploads = usePictureUploads({
    max: 1,
    deletion: 'never',
    onChange: ([photo]) => onChange(photo?.url ?? ''),
  });
  const [photo] = uploads.pictures;

  return (
    <View style={{ width }}>
      <CommonUpload label={`上传${label}`} uploads={uploads}>
        {(add) => (
          <PictureTile
            title={label}
            address={photo ? uploads.drawnFrom(photo) : null}
            size={width}
            height={width * CARD_SHAPE}
            sign={<CardPicture shows={shows} width={width * 0.72} />}
            isUploading={uploads.isUploading}
            onAdd={add}
            onDelete={photo ? () => uploads.remove(photo) : uploads.takeBack}
          />
        )}
      </CommonUpload>
      <Text style={[CommonStyle.text11Weight400Style, styles.caption]}>{title}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  caption: { marginTop: space.sm, textAlign: 'center' },
});
