import { useRef } from 'react';
import { type ConsultDialogRow, consultationsApi } from '#/core/api/consult/consultations';
import { preSalesChatApi } from '#/core/api/goods/preSalesChat';
import { ClearChatList, RobotChatNews } from '#/core/constants/events';
import { GoodsDetailServiceAppID } from '#/core/constants/settings';
import { useAppEvent } from '#/core/events/useAppEvent';
import { keeping, type PageContext } from '#/core/hooks/pages';
import { usePagedList } from '#/core/hooks/usePagedList';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { type Consultation, withGoods, withNews, withRead } from './rows';

async function getGoodsInfo(dialogs: readonly ConsultDialogRow[], options?: CallOptions) {
  const ShopNos = dialogs.map(({ RelateId }) => RelateId);
  const goods = await call(preSalesChatApi.pictures, { ShopNos }, options);
  return {
    rows: goods.ok ? withGoods(dialogs, goods.data ?? []) : dialogs,
    ended: true,
    additions: [goods],
  };
}

async function getDataList(_page: number, { options }: PageContext<Consultation>) {
  const dialogs = await call(consultationsApi.recent, { appid: GoodsDetailServiceAppID }, options);
  if (!dialogs.ok) return dialogs;
  return dialogs.data?.length ? getGoodsInfo(dialogs.data, options) : { rows: [], ended: true };
}

/** The user's consultations about goods, loaded all at once and then updated by events. */
export function useConsultations() {
  /** The goods of the consultation that is open above this list. */
  const openGoodsNum = useRef('');

  const list = usePagedList<Consultation>({
    keyOf: ({ DialogId, RelateId }) => DialogId || RelateId,
    recall: keeping('GoodImgUrl', 'Title'),
    load: getDataList,
  });

  /** Applies an edit. If it returns `undefined`, the list is loaded again. */
  function change(edit: (rows: readonly Consultation[]) => readonly Consultation[] | undefined) {
    const edited = edit(list.currentRows());
    if (edited) list.applyUpdate(() => edited);
    else void list.reload();
  }

  useAppEvent(RobotChatNews, ({ content }) =>
    change((rows) => withNews(rows, content, openGoodsNum.current)),
  );

  useAppEvent(ClearChatList, ({ goodsNum }) => {
    openGoodsNum.current = goodsNum;
    change((rows) => withRead(rows, goodsNum));
  });

  async function remove({ DialogId, UserId, Appid }: Consultation) {
    if (!DialogId) return;
    const query = { dialogId: DialogId, memberid: UserId, appId: Appid };
    const hidden = await call(consultationsApi.hide, query).finally(ToastUtil.showLoading());
    if (hidden.ok) change((rows) => rows.filter((row) => row.DialogId !== DialogId));
    else await list.reload();
  }

  return { list, remove };
}
