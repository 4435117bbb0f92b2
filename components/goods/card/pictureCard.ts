import type { ListedGoods } from '#/core/goods/interworking';

/** What the two cards with a picture take. */
export interface PictureCardProps {
  item: ListedGoods;
  serverText: string;
  /** Empty when the goods have none. */
  picture: string;
  gotoDetail?: (item: ListedGoods) => void;
  ImagePreview: () => void;
}
