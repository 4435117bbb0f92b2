import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { type GameGoodsType, GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { space } from '#/core/constants/theme';
import { ChannelPanel } from './ChannelPanel';
import { routeTitleParts } from './channels';
import { useOfferChannels } from './useOfferChannels';

interface HotSellAndReceivingProps {
  gameId: string;
  /** The id of the last chosen place: game, region or server. */
  lastId: string;
  goodsTypeId: string | null | undefined;
  /** The goods type, then its child type. */
  typeShowName: readonly Pick<GameGoodsType, 'Name' | 'Property' | 'IsAll'>[];
  /** Whether the route is chosen down to its last level. */
  isSelectedServe: boolean;
  gameServeSelectedRoute: readonly { Name?: string }[];
  /** The chosen way of handing over, as an attribute map. */
  exchangeObj: Record<string, string[]> | undefined;
  isShowCallBack: (shown: boolean) => void;
}

function isShowHotSellAndReceiving(list: HotSellAndReceivingProps) {
  if (list.gameServeSelectedRoute.length === 0 || !list.goodsTypeId) return false;
  const property = list.typeShowName[0]?.Property;
  if (property !== GoodsTypeProperty.Coins) return property === GoodsTypeProperty.Coupons;
  return list.isSelectedServe || Boolean(list.typeShowName.at(-1)?.IsAll);
}

/** The merchants' offers above the rows of the legacy list. Hidden unless the service offers any of its tabs. */
export const HotSellAndReceiving = memo(function HotSellAndReceiving(list: HotSellAndReceivingProps) {
  const { typeShowName, gameServeSelectedRoute, exchangeObj } = list;
  const typeNames = typeShowName.map(({ Name }) => Name).filter((name) => name !== '全部');
  const titleParts = [...routeTitleParts(gameServeSelectedRoute), ...typeNames];

  const channels = useOfferChannels({
    isWanted: isShowHotSellAndReceiving(list),
    key: [list.isSelectedServe, titleParts],
    lastId: list.lastId,
    goodsTypeId: list.goodsTypeId ?? '',
    titleParts,
    mallFilter: exchangeObj && { ShopAttributeIdentifyList: JSON.stringify(exchangeObj) },
    isShowCallBack: list.isShowCallBack,
  });

  return <ChannelPanel channels={channels} gameId={list.gameId} style={styles.panel} />;
});

const styles = StyleSheet.create({
  panel: { marginHorizontal: space.lg, marginTop: 0, marginBottom: space.xs, borderRadius: 20 },
});
