import { CascadeRoutePicker } from './cascade/CascadeRoutePicker';
import { type PickerConfig, WHOLE_CATALOGUE } from './cascade/config';
import {
  couponChildTypes,
  couponGoodsTypes,
  memberMallGoodsTypes,
  memberMallRouteNodes,
  receivingGoodsTypes,
} from './cascade/sources';
import type { PickerHost } from './cascade/useCascade';

export interface OfferPickerProps<Game = string | number> extends PickerHost {
  /** The games that may be picked, in the order in which they are offered. */
  openGame?: readonly Game[];
  sureClick?: (
    gameId: string,
    goodsTypeId: string,
    goodsTypeId_z: string,
    lastQFId: string,
    quFuName: string,
    goodsTypeIdName: string,
  ) => void;
}

function OfferPicker({ config, openGame, sureClick, ...host }: OfferPickerProps & { config: PickerConfig }) {
  return (
    <CascadeRoutePicker
      {...host}
      config={{ ...config, openGame: openGame ?? [], hasClearButton: true }}
      onConfirm={({ gameId, goodsTypeId, childTypeId, lastQFId, quFuName, goodsTypeName, childTypeName }) =>
        sureClick?.(gameId, goodsTypeId, childTypeId, lastQFId, quFuName, childTypeName || goodsTypeName)
      }
    />
  );
}

const RECEIVING: PickerConfig = {
  ...WHOLE_CATALOGUE,
  title: '添加收货商品',
  levelGroups: ['goodsType', 'childType', 'upperRoute', 'lastRoute'],
  goodsTypes: receivingGoodsTypes,
  wrapsOptionNames: true,
};

/** Chooses the game, server and goods type for an offer of the receiving mall. */
export function AddReceiveQFSelectView(props: OfferPickerProps) {
  return <OfferPicker {...props} config={RECEIVING} />;
}

const MEMBER_MALL: PickerConfig = {
  ...WHOLE_CATALOGUE,
  title: '添加商城商品',
  levelGroups: ['goodsType', 'upperRoute', 'lastRoute'],
  goodsTypes: memberMallGoodsTypes,
  routeNodes: memberMallRouteNodes,
  ignoresMask: true,
};

/** Chooses the game, goods type and server for an offer of the member mall. */
export function AddMembreShoppingQFSelectView(props: OfferPickerProps) {
  return <OfferPicker {...props} config={MEMBER_MALL} />;
}

const COUPON_MALL: PickerConfig = {
  ...WHOLE_CATALOGUE,
  title: '添加商城商品',
  levelGroups: ['goodsType', 'childType'],
  goodsTypes: couponGoodsTypes,
  childTypes: couponChildTypes,
  wrapsOptionNames: true,
};

/** Chooses the game and goods type for an offer of the coupon mall. Ignores a given title. */
export function AddCouponQFSelectView({
  openGame,
  title: _title,
  ...props
}: OfferPickerProps<{ Id: string }> & { title?: string }) {
  return <OfferPicker {...props} openGame={openGame?.map((game) => game.Id)} config={COUPON_MALL} />;
}
