import type { PublishDraft } from '#/core/publish/draft';

/** The sections of a publish form. A finding names its row by section and position. */
export enum Section {
  Goods = 0,
  Amounts = 1,
  Account = 2,
  Trade = 3,
}

/** The rows of the trade section that can have a finding. */
export enum TradeRow {
  Phone = 0,
  BuyPassword = 6,
}

/** The rows that can have a finding, by what is entered there. Coins have a quantity where others have a title. */
export const ROW_OF: Partial<Record<keyof PublishDraft, { section: Section; row: number }>> = {
  quantity: { section: Section.Amounts, row: 0 },
  goodsTitle: { section: Section.Amounts, row: 0 },
  price: { section: Section.Amounts, row: 1 },
  count: { section: Section.Amounts, row: 2 },
  uploadedImgs: { section: Section.Amounts, row: 3 },
  buyPassword: { section: Section.Trade, row: TradeRow.BuyPassword },
};
