import type { ConsultDialogRow } from '#/core/api/consult/consultations';
import type { GoodsImageRow } from '#/core/api/goods/preSalesChat';
import { formatDateForDMY } from '#/core/dates/format';
import type { AppEventPayloads } from '#/core/events/appEvents';
import { watermarked } from '#/core/goods/pictures';

/** A dialog with customer service, and what the list shows of its goods. */
export interface Consultation extends ConsultDialogRow {
  GoodImgUrl?: string;
  Title?: string;
}

type Rows = readonly Consultation[];
type News = AppEventPayloads['RobotChatNews']['content'];

/** Adds each dialog's goods. If there are none at all, no rows are shown. */
export function withGoods(dialogs: readonly ConsultDialogRow[], goods: readonly GoodsImageRow[]): Rows {
  if (goods.length === 0) return [];
  return dialogs.map((dialog) => {
    const { GoodImgUrl, Title } = goods.find(({ ShopNo }) => ShopNo === dialog.RelateId) ?? {};
    return { ...dialog, GoodImgUrl: watermarked(GoodImgUrl), Title };
  });
}

const lastAbout = (rows: Rows, goodsNum: string) => rows.findLast(({ RelateId }) => RelateId === goodsNum);

/** Updates the row of these goods and moves it to the top. Returns `undefined` if there is no such row. */
export function withNews(rows: Rows, { goodNum, Content, isUser }: News, openGoodsNum: string) {
  const row = lastAbout(rows, goodNum);
  if (!row) return undefined;
  const unread = (row.MemberUnReadTotal ?? 0) + (isUser ? 0 : 1);
  const renewed: Consultation = {
    ...row,
    LastContent: Content,
    LastActiveTime: formatDateForDMY(Date.now()),
    MemberUnReadTotal: goodNum === openGoodsNum ? 0 : unread,
  };
  return [renewed, ...rows.filter((each) => each !== row)];
}

export function withRead(rows: Rows, goodsNum: string): Rows {
  const read = lastAbout(rows, goodsNum);
  return rows.map((row) => (row === read ? { ...row, MemberUnReadTotal: 0 } : row));
}
