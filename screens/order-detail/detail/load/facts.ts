import type { GameInfoRow } from '#/core/api/game/gameInfo';
import type { VerificationReport } from '#/core/api/goods/auditReport';
import type { OrderFormValue } from '#/core/api/order/orderForms';
import type { OrderProgressEntry, OrderRecord } from '#/core/api/order/orders';
import type { Extra } from '#/core/navigation/useExtras';
import type { CompletedOrder } from '#/core/orders/completeOrder';
import type { CallOptions } from '#/core/request/FetchManager';

export interface Screenshot {
  url: string;
  /** Only of a picture that the seller has just uploaded. */
  fileId?: string;
}

/** The after-sale case that is still open, if there is one. */
export type OpenCase = Pick<OrderRecord, 'ServiceInfoId' | 'ServiceState'>;

/** What one load has found out so far, and what the user has added to it since. */
export interface OrderFacts {
  /** The order, as soon as it can be acted on. Its names come later. */
  order?: CompletedOrder;
  /** When the order was read. */
  readAt?: number;
  /** The order may be drawn: its names have come, or have failed to. */
  isPublished?: boolean;
  hasFailed?: boolean;
  /** What the order's names are made of. */
  games?: readonly GameInfoRow[];
  openCase?: OpenCase;
  progress?: OrderProgressEntry[];
  unpaidMinutes?: string;
  /** HTML. */
  warmTip?: string;
  formValues?: OrderFormValue[];
  /** What the parties have filled in could not be asked for. */
  lacksFormValues?: boolean;

  screenshots?: readonly Screenshot[];
  /** Missing unless they were asked for. */
  serviceScreenshots?: 'asked' | 'failed' | 'none' | 'some';
  /** The screenshots are the seller's own uploads, which go to the order with the delivery. See `proofs.ts`. */
  areScreenshotsDraft?: boolean;
  hasUploadedAccountShots?: boolean;
  report?: VerificationReport;
  firstChargeAddress?: string;

  /** The shipper of a receiving trade has reported being in the game. */
  isInGame?: boolean;
  /** Where the merchant of a receiving trade wants the goods. */
  receiptValues?: OrderFormValue[];
}

/** What an order keeps as it moves on, so that the next load need not begin without it. */
export const lastingFacts = ({
  isPublished,
  games,
  openCase,
  formValues,
  unpaidMinutes,
  warmTip,
  report,
}: OrderFacts): OrderFacts => ({
  isPublished,
  games,
  openCase,
  formValues,
  unpaidMinutes,
  warmTip,
  report,
});

/** One load, as its steps see it. */
export interface Load {
  orderId: string;
  /** Of the load before. */
  former: OrderFacts;
  /** This and `add` do nothing once another load has begun. */
  learn(news: OrderFacts | ((known: OrderFacts) => OrderFacts)): void;
  /** Runs a step, and again at the next chance if it has failed. Resolves after the first time. */
  add(step: (load: Load) => ReturnType<Extra>): Promise<unknown>;
  /** For the calls of a step. */
  options?: CallOptions;
}
