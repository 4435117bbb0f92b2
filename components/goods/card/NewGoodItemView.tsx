/*
 * Chooses the card for a goods item and prepares what it shows. Coins get the coin card, accounts
 * in large mode the wide picture, and everything else the small picture. A merchant's item gets
 * the gold band above whichever card it is. The screenshots are not taken from the item: a press
 * on the picture requests them and hands them to `onClickBigImg`.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { MerchantBand } from '#/components/goods/MerchantBand';
import { GoodImgType, goodsCardApi } from '#/core/api/goods/goodsCard';
import { selfContained, space } from '#/core/constants/theme';
import type { ListedGoods } from '#/core/goods/interworking';
import { watermarked } from '#/core/goods/pictures';
import { markFront } from '#/core/navigation/navigate';
import { call } from '#/core/request/call';
import { Helper } from '#/core/validation/emptiness';
import { AccountLargeImageCard } from './AccountLargeImageCard';
import { CoinGoodsCard } from './CoinGoodsCard';
import { attrs, GoodsImg, itemType, serverText } from './cardTexts';
import { GoodsSmallImageCard } from './GoodsSmallImageCard';
import { CORNER } from './surface';

interface NewGoodItemViewProps {
  item: ListedGoods;
  /** The list's large-picture mode. */
  isLarge?: boolean;
  gotoDetail?: (item: ListedGoods) => void;
  gotoBuyCoin?: (item: ListedGoods) => void;
  /** Called with the goods' screenshots, once a press on the picture has loaded them. */
  onClickBigImg?: (pictures: { title: string; url: string | undefined }[], title: string) => void;
}

/** One goods item of a game's list, as a card with its own margins. */
export const NewGoodItemView = memo(function NewGoodItemView(props: NewGoodItemViewProps) {
  // The memo compares props by reference. An item changed in place keeps its old card, and
  // callbacks made anew on each render of the list undo the saving.
  return (
    <View style={styles.row}>
      {props.item.IsMerchant ? <MerchantBand style={styles.band} /> : null}
      <Layout {...props} />
    </View>
  );
});

function Layout({ item, isLarge = false, gotoDetail, gotoBuyCoin, onClickBigImg }: NewGoodItemViewProps) {
  async function ImagePreview() {
    if (Helper.isEmpty(item.ShopNumber)) return;
    // Has to be taken before the wait, so that a late answer doesn't open the screenshots after
    // the user has moved on.
    const isStillThere = markFront();
    const answer = await call(goodsCardApi.pictures, { goodsNumber: item.ShopNumber });
    if (!answer.ok || !isStillThere()) return;
    // One title serves all the pictures, and a missing type counts as official. A missing list
    // becomes an empty one, with which the callback is still called.
    const title = answer.data?.GoodImgType === GoodImgType.Seller ? '卖家自传截图' : '官方上传截图';
    const pictures = (answer.data?.GoodImgs ?? []).map((path) => ({ title, url: watermarked(path) }));
    onClickBigImg?.(pictures, title);
  }

  const kind = itemType(item);
  const server = serverText(item);
  // Comes before the size check, since large mode has no bearing on coins.
  if (kind === 'coin')
    return <CoinGoodsCard item={item} serverText={server} attrs={attrs(item)} gotoBuyCoin={gotoBuyCoin} />;

  const card = { item, serverText: server, picture: GoodsImg(item, isLarge), gotoDetail, ImagePreview };
  if (kind === 'account' && isLarge) return <AccountLargeImageCard {...card} />;
  return <GoodsSmallImageCard {...card} attrs={attrs(item)} />;
}

/**
 * The band's added padding equals its negative margin, so the card doesn't cover its texts.
 */
const styles = StyleSheet.create({
  row: { ...selfContained, paddingHorizontal: space.md, paddingTop: space.sm },
  // The card covers the band's foot, so the gold shows behind its corners.
  band: {
    marginBottom: -CORNER,
    paddingBottom: CORNER,
    borderTopLeftRadius: CORNER,
    borderTopRightRadius: CORNER,
  },
});
