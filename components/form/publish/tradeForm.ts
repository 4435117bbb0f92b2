import type { PublishEntry } from './usePublishEntry';

/** What the rows with the terms of a sale need from their form. */
export interface TradeForm extends Pick<PublishEntry, 'draft' | 'shop' | 'cards' | 'insurance'> {
  /** For a form that opens before the bank cards have loaded. */
  findCards?: PublishEntry['findCards'];
  params: Pick<PublishEntry['params'], 'isEdit'>;
}
