import type { PublishForm } from './usePublishForm';

/** What the rows with the terms of a sale need of the form around them. */
export interface TradeForm extends Pick<PublishForm, 'draft' | 'shop' | 'cards' | 'insurance'> {
  params: Pick<PublishForm['params'], 'isEdit'>;
}
