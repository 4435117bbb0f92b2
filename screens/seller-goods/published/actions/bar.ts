import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { OrderDealType, PublishedGoodsStatus as Status } from '#/core/api/order/codes';
import { isFilled } from '#/core/validation/emptiness';
import type { ListBehaviour } from '#/screens/seller-goods/published/list/listBehaviour';
import type { NamedGoods } from '#/screens/seller-goods/published/list/loadGoods';

/** From left to right. */
const LABELS = {
  changePrice: '改价',
  failReason: '失败原因',
  edit: '编辑',
  top: '置顶',
  putOnShelf: '上架',
  takeOffShelf: '下架',
  save: '保存',
};

export type GoodsAction = keyof typeof LABELS;

export interface Bar {
  actions: { kind: GoodsAction; label: string }[];
  /** How many seconds the goods stay on top. */
  topRemainTime?: number;
  /** Stands in place of the buttons. */
  remark?: string;
}

const when = (condition: boolean | undefined, ...kinds: GoodsAction[]) => (condition ? kinds : []);

const barWith = (...kinds: GoodsAction[]): Bar => ({
  actions: kinds.map((kind) => ({ kind, label: LABELS[kind] })),
});

/** The foot of a row: what can be done with the goods in their current state. */
export function barOf(goods: NamedGoods, isEditing: boolean, behaviour: ListBehaviour): Bar {
  if (isEditing) return barWith('save');

  const { Status: status, IsTop, IsCashPledge, FailRemark } = goods;
  const isSoldAccount = goods.Inventory === 0 && goods.DealType === OrderDealType.Account;
  const changes = isSoldAccount ? [] : [...when(!IsCashPledge, 'changePrice'), 'edit' as const];

  switch (status) {
    case Status.Approved: {
      const isToppable = behaviour.topsCoins || goods.goodsProperty !== GoodsTypeProperty.Coins;
      const bar = barWith(...changes, ...when(!IsTop && isToppable, 'top'), 'takeOffShelf');
      return IsTop ? { ...bar, topRemainTime: goods.TopRemainTime ?? 0 } : bar;
    }
    case Status.Rejected:
      return barWith(...when(behaviour.showsFailRemark, 'failReason'), 'edit');
    case Status.OffShelf:
    case Status.Expired:
      if (status === Status.OffShelf && behaviour.showsFailRemark && isFilled(FailRemark))
        return { actions: [], remark: FailRemark };
      return barWith(...changes, ...when(!isSoldAccount, 'putOnShelf'));
    default:
      return barWith();
  }
}
