import type { ListedGoods } from '#/core/goods/interworking';

/** The props of the two cards with a picture. */
export interface PictureCardProps {
  item: ListedGoods;
  serverText: string;
  /** The picture's URL. Empty if the goods have no picture. */
  picture: string;
  gotoDetail?: (item: ListedGoods) => void;
  ImagePreview: () => void;
}
