import type { VerificationReport } from '#/core/api/goods/auditReport';
import type { OrderFormValue } from '#/core/api/order/orderForms';
import type { OrderProgressEntry } from '#/core/api/order/orders';
import type { Extra } from '#/core/navigation/useExtras';
import type { CompletedOrder } from '#/core/orders/completeOrder';
import type { CallOptions } from '#/core/request/FetchManager';

export interface Screenshot {
  url: string;
  /** Only of a picture that the seller has just uploaded. */
  fileId?: string;
}

/** What one load has found out so far, and what the user has added to it since. */
export interface OrderFacts {
  /** The order, as soon as it can be acted on. Its names come later. */
  order?: CompletedOrder;
  /** The order may be drawn: its names have come, or have failed to. */
  isPublished?: boolean;
  hasFailed?: boolean;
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

/** One load, as its steps see it. */
export interface Load {
  orderId: string;
  learn(news: OrderFacts | ((known: OrderFacts) => OrderFacts)): void;
  /** Runs what the order can do without, and again at the next chance if it has failed. */
  add(extra: (load: Load) => ReturnType<Extra>): void;
  /** For the calls of an extra. */
  options?: CallOptions;
  /** False once the screen has been reloaded or left. */
  isCurrent(): boolean;
}
