import { useRef } from 'react';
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
  /** Each tile and each delete badge takes one press in this time. */
  throttleMs: number;
  disabled?: boolean;
}

/** The goods' pictures, and the place to add more while there is room. They lie in a grid of the caller's. */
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
  // The next picture moves into the place of a deleted one, under the second tap of whoever has waited for that.
  const lastDrop = useRef({ place: -1, at: 0 });
  async function drop(picture: UploadedPicture, place: number) {
    const { current: last } = lastDrop;
    if (last.place === place && !hasPassed(throttleMs, last.at)) return;
    lastDrop.current = { place, at: Date.now() };
    await remove(picture);
    lastDrop.current = { place, at: Date.now() };
  }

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
      onDelete={picture ? () => drop(picture, index) : takeBack}
    />
  ));
}
