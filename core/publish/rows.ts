import type { FieldCheckResult } from '#/core/forms/values';
import type { PublishDraft } from '#/core/publish/draft';

/** The sections of a publish form. */
export enum Section {
  Goods = 0,
  Amounts = 1,
  Account = 2,
  Trade = 3,
}

/** Where a check's finding is shown: its section and row. */
export type RowAddress = Pick<FieldCheckResult, 'section' | 'row'>;

export const isAt = (address: RowAddress, finding: RowAddress) =>
  finding.section === address.section && finding.row === address.row;

/** The row of each value that a check can object to. Coins have a quantity instead of a title. */
export const ROW_OF = {
  quantity: { section: Section.Amounts, row: 0 },
  goodsTitle: { section: Section.Amounts, row: 0 },
  price: { section: Section.Amounts, row: 1 },
  count: { section: Section.Amounts, row: 2 },
  uploadedImgs: { section: Section.Amounts, row: 3 },
  buyPassword: { section: Section.Trade, row: 6 },
} satisfies Partial<Record<keyof PublishDraft, RowAddress>>;

/** The contact phone is entered into a form of its own. */
export const PHONE_ROW: RowAddress = { section: Section.Trade, row: 0 };
