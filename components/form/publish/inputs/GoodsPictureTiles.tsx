import { PictureTile } from '#/components/form/rows/PictureTile';
import { hasPassed } from '#/core/dates/spans';
import { watermarked } from '#/core/goods/pictures';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { ImageBrowserTool } from '#/core/media/ImageBrowserTool';
import { viewerPictures } from '#/core/media/imageBrowserItem';
import { pickPictures } from '#/core/media/pickPictures';
import type { UploadedPicture } from '#/core/uploads/pictures';
import type { usePictureUploads } from '#/core/uploads/usePictureUploads';

const pickCutting = (room: number) => pickPictures(room, { cutsSurplus: true });

interface GoodsPictureTilesProps {
  uploads: ReturnType<typeof usePictureUploads>;
  title: string;
  size: number;
  /** How long a tile ignores further presses. After a deletion, all delete badges do the same. */
  throttleMs: number;
  disabled?: boolean;
}

/** The goods' pictures, and a tile to add more while there is room. The parent draws the grid around them. */
export function GoodsPictureTiles({ uploads, title, size, throttleMs, disabled }: GoodsPictureTilesProps) {
  const { pictures, isUploading, room, pickFrom, remove, takeBack } = uploads;
  const byPlace = (place: number) => place;
  const add = useThrottledPress(() => pickFrom(pickCutting), throttleMs);
  const view = useThrottledPress(
    (index: number) =>
      ImageBrowserTool.showImage(viewerPictures(pictures.map(({ url }) => watermarked(url))), index),
    throttleMs,
    byPlace,
  );
  /** Ignores a second tap: by then the next picture has moved into the place of the deleted one. */
  const drop = (picture: UploadedPicture) =>
    hasPassed(throttleMs, uploads.removedAt()) ? remove(picture) : undefined;

  return (room > 0 ? [...pictures, undefined] : pictures).map((picture, index) => (
    <PictureTile
      key={index}
      title={picture ? `第${index + 1}张${title}` : title}
      address={watermarked(picture?.url) ?? null}
      size={size}
      isUploading={isUploading}
      isLeaving={picture && uploads.isLeaving(picture)}
      disabled={disabled}
      onAdd={add}
      onView={() => view(index)}
      onDelete={picture ? () => drop(picture) : takeBack}
    />
  ));
}
