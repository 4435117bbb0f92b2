import { memo } from 'react';
import { type GameGoodsType, GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { ChannelPanel } from './ChannelPanel';
import { Channel, routeTitleParts } from './channels';
import { useOfferChannels } from './useOfferChannels';

interface NewHotSellAndReceivingProps {
  gameId: string;
  /** The id of the last chosen place: game, region or server. */
  lastId: string;
  goodsTypeId: string | undefined;
  selectGoodType: Pick<GameGoodsType, 'Name' | 'Property' | 'IsAll'> | null | undefined;
  chlidGoodsType?: { Name?: string } | null;
  /** Whether the route is chosen down to its last level. */
  isSelectedServe: boolean;
  gameServeSelectedRoute: readonly { Name?: string }[];
  shopAttributeIdentifyList?: Record<string, string[]> | null;
  isShowCallBack?: (shown: boolean) => void;
}

function isShowHotSellAndReceiving(list: NewHotSellAndReceivingProps) {
  const type = list.selectGoodType;
  if (type?.Property === GoodsTypeProperty.Coupons) return true;
  const hasPlace = list.gameServeSelectedRoute.length > 0 && Boolean(list.goodsTypeId);
  return (
    hasPlace && type?.Property === GoodsTypeProperty.Coins && Boolean(type.IsAll || list.isSelectedServe)
  );
}

/** The merchants' offers above the cards of a goods list. Hidden unless the service offers any of its tabs. */
export const NewHotSellAndReceiving = memo(function NewHotSellAndReceiving(
  list: NewHotSellAndReceivingProps,
) {
  const { selectGoodType, gameServeSelectedRoute, shopAttributeIdentifyList: attributes } = list;
  const route = routeTitleParts(gameServeSelectedRoute);

  const channels = useOfferChannels({
    isWanted: isShowHotSellAndReceiving(list),
    key: [list.isSelectedServe, gameServeSelectedRoute.map(({ Name }) => Name), selectGoodType],
    lastId: list.lastId,
    goodsTypeId: list.goodsTypeId ?? '',
    titleParts: [...route, selectGoodType?.Name, list.chlidGoodsType?.Name],
    mallFilter: attributes ? { shopAttributeIdentifyList: JSON.stringify(attributes) } : undefined,
    isShowCallBack: list.isShowCallBack,
  });

  return <ChannelPanel channels={channels} gameId={list.gameId} halves={[Channel.Mall, Channel.Receiving]} />;
});
