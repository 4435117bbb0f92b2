import type { GameInfoRow } from '#/core/api/game/gameInfo';
import type { VerificationReport } from '#/core/api/goods/auditReport';
import type { OrderFormValue } from '#/core/api/order/orderForms';
import type { OrderProgressEntry, OrderRecord } from '#/core/api/order/orders';
import type { LoadStatus } from '#/core/hooks/useLoad';
import type { OptionalLoad } from '#/core/navigation/useOptionalLoads';
import type { CompletedOrder } from '#/core/orders/completeOrder';
import type { CallOptions } from '#/core/request/FetchManager';

export interface Screenshot {
  url: string;
  /** Set only for a picture that the seller has just uploaded. */
  fileId?: string;
}

/** The after-sale case that is still open, if there is one. */
export type OpenCase = Pick<OrderRecord, 'ServiceInfoId' | 'ServiceState'>;

/** What is known of the order. A reload replaces it piece by piece. */
export interface OrderFacts {
  /** "ready" once the current load has read the order. */
  status: LoadStatus;
  /** Without the names of its game and goods type at first: they load later. */
  order?: CompletedOrder;
  /** When the order was read. */
  readAt?: number;
  /** The page may show the order: its names have loaded, or failed to. */
  isReadyToShow?: boolean;
  /** The game data that the order's names come from. */
  games?: readonly GameInfoRow[];
  openCase?: OpenCase;
  progress?: OrderProgressEntry[];
  unpaidMinutes?: string;
  /** HTML. */
  warmTip?: string;
  formValues?: OrderFormValue[];
  /** The form values failed to load. */
  lacksFormValues?: boolean;

  screenshots?: readonly Screenshot[];
  /** Customer service's screenshots of an account. `undefined` unless they were requested. */
  serviceScreenshots?: 'asked' | 'failed' | 'none' | 'some';
  /** The screenshots are the seller's own uploads, which are sent only with the delivery. See `proofs.ts`. */
  areScreenshotsDraft?: boolean;
  hasUploadedAccountShots?: boolean;
  report?: VerificationReport;
  firstChargeAddress?: string;

  /** The shipper of a receiving trade has reported being in the game. */
  isInGame?: boolean;
  /** Where the merchant of a receiving trade wants the goods. */
  receiptValues?: OrderFormValue[];
}

/** What each step of a load is given. */
export interface Load {
  orderId: string;
  /** Stores what a step has loaded. Like `add`, it does nothing once another load has begun. */
  updateFacts(news: Partial<OrderFacts> | ((known: OrderFacts) => Partial<OrderFacts>)): void;
  /** Runs a step, and again later if it fails (see `useOptionalLoads`). Resolves after the first try. */
  add(step: (load: Load) => ReturnType<OptionalLoad>): Promise<unknown>;
  /** Pass them to each `call` of the step. */
  options?: CallOptions;
}
