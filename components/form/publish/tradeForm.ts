import type { PublishEntry } from './usePublishEntry';

/** What the rows with the terms of a sale need of the form around them. */
export interface TradeForm extends Pick<PublishEntry, 'draft' | 'shop' | 'cards' | 'insurance'> {
  /** For a form that opens before its cards have come. */
  findCards?: PublishEntry['findCards'];
  params: Pick<PublishEntry['params'], 'isEdit'>;
}
