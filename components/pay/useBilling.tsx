import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { use } from 'react';
import { useDecision } from '#/components/dialogs/useDecision';
import { repeatTexts, useRepeatWarning } from '#/components/dialogs/useRepeatWarning';
import type { PayParameters } from '#/core/api/newpay/payOrder';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { closeScreen } from '#/core/navigation/navigate';
import { amountDue } from '#/core/pay/amountDue';
import { type Submission, type SubmissionRules, useSubmissions } from '#/core/pay/useSubmissions';
import { mayBeDone, type Outcome } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';

interface BillingSetup extends Pick<SubmissionRules, 'buys' | 'isAddition' | 'lookUpFate'> {
  /** What a submission makes, as the user calls it. */
  what: string;
  /** What the button does with it. */
  verb?: string;
  /** Where it shows, so that a user whose submission got no answer can look. Others make nothing before they are paid. */
  list?: { name: string; open(): unknown; showsUnpaid: boolean };
  /** The header title of the page that follows the payment. */
  title?: string;
  /** The screen shows what has been bought. Any other is a filled form, and leaves the stack once it is paid. */
  stays?: boolean;
  /** For what has to go with the form. */
  onLeave?(): void;
  /** What a user reads who has left the cashier while it was paying. */
  notice?: string;
  /** Awaited each time. */
  beforeCashier?(): unknown;
}

/** Where the services put what they want paid. */
interface Bill {
  KeyValues?: PayParameters;
  PayParaInfo?: PayParameters;
  PayParam?: { KeyValues?: PayParameters };
  PayData?: PayParameters | null;
  /** Of a service that makes the pay order itself. */
  payOrderId?: string;
}

/** Gives nothing when there is nothing to pay. */
type Send = () => Promise<Outcome<Bill | null | undefined> | undefined>;

const parametersIn = ({ PayParam, KeyValues, PayParaInfo, PayData }: Bill) =>
  PayParam?.KeyValues ?? KeyValues ?? PayParaInfo ?? PayData;

/**
 * For a form whose every submission is something to pay for. It stays below the cashier, for a user who changes their mind:
 * the same choice leads back to the cashier that waits for its money, and a corrected one is paid in place of the former.
 */
export function useBilling({
  what,
  verb,
  list,
  title = '',
  stays = false,
  onLeave,
  notice = stays ? '上一笔支付已提交，请核对后再操作' : '支付已提交，请在订单中查看结果',
  beforeCashier,
  ...rules
}: BillingSetup) {
  const navigation = use(NavigationContext);
  const route = use(NavigationRouteContext);
  const warning = useRepeatWarning(repeatTexts(what, list?.name ?? '', verb), () => list?.open());
  const { decide, dialog } = useDecision();

  const submissions = useSubmissions({
    ...rules,
    onLost: list?.showsUnpaid ? warning.noteLostAnswer : undefined,
    onPaid() {
      if (navigation?.isFocused()) ToastUtil.showText(notice);
      if (stays || !route) return;
      // Going back must not lead to a second payment.
      closeScreen(route.key);
      onLeave?.();
    },
  });

  async function openCashier({ payOrderId }: Submission, isStillThere: IsStillThere) {
    if (!payOrderId) return;
    await beforeCashier?.();
    if (isStillThere()) NavigationHelper.goModalCashDesk(true, payOrderId, title);
  }

  async function add(choice: unknown, send: Send) {
    if (!(await warning.mayAdd())) return undefined;
    const answer = await send();
    if (list && answer && mayBeDone(answer)) warning.noteLostAnswer();
    if (!answer?.ok) return undefined;
    const bill = answer.data ?? {};
    return submissions.add(choice, parametersIn(bill), bill.payOrderId);
  }

  /** The one to pay, as the user decides who may have paid the former. */
  async function chooseBetween(former: Submission, latest: Submission) {
    const [paid, due] = await Promise.all([former, latest].map(({ payOrderId }) => amountDue(payOrderId)));
    const decision = await decide({
      title: `上一笔${what}可能正在支付`,
      message: `上一笔${paid}已打开付款页面。如果您已经付款，请不要再支付这一笔${due}。`,
      main: '支付这一笔',
      other: '支付上一笔',
    });
    if (!decision || !(await submissions.areKnownUnpaid())) return undefined;
    return decision === 'main' ? latest : former;
  }

  async function submitAsked(isStillThere: IsStillThere, choice: unknown, send: Send) {
    const latest = submissions.find(choice) ?? (await add(choice, send));
    if (!latest?.payOrderId || !isStillThere()) return;
    const former = submissions.lastWithPayer(latest);
    const chosen = former ? await chooseBetween(former, latest) : latest;
    if (chosen) await openCashier(chosen, isStillThere);
  }

  return {
    submissions,
    openCashier,

    /**
     * Sends what the user has chosen, unless that waits for its money already, and opens its cashier. `choice` is all of it,
     * as plain data. Await it inside the screen's `useSubmitLock`.
     */
    async submit(isStillThere: IsStillThere, choice: unknown, send: Send) {
      if (await submissions.areKnownUnpaid()) await submitAsked(isStillThere, choice, send);
    },
    /** The same for a form that is read only once `submissions.areKnownUnpaid` has answered. */
    submitAsked,

    /** What a press may ask. Draw it once. */
    dialog: (
      <>
        {warning.dialog}
        {dialog}
      </>
    ),
  };
}

export type Billing = ReturnType<typeof useBilling>;
