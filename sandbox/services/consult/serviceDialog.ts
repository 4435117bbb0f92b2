/*
 * Lets a customer move a helpdesk dialog to another business, end it, rate it or tie it to goods.
 * Transfer, ending and rating first find the dialog by customer id and dialog id together, and
 * refuse if the pair does not match.
 */
import { serviceDialogApi } from '#/core/api/consult/serviceDialog';
import { refuse, serve } from '#/sandbox/gateway/handlers';
import { toBoolean } from '#/sandbox/gateway/params';

const unknown = () => refuse('对话不存在');

/** Visitors have no token, so a dialog is known by its customer's id. */
export const serviceDialog = serve(serviceDialogApi, {
  businessTypes: ({ appid }, { world }) => world.helpdesk.businessTypes(appid),
  transfer({ userId, dialogId, business }, { world: { helpdesk } }) {
    const dialog = helpdesk.dialogOf(userId, dialogId);
    return dialog ? helpdesk.transfer(dialog, business) : unknown();
  },
  endByUser({ userId, dialogId }, { world: { helpdesk } }) {
    const dialog = helpdesk.dialogOf(userId, dialogId);
    return dialog ? helpdesk.dialogs.end(dialog, '您已结束本次对话，感谢您的咨询') : unknown();
  },
  appraise({ UserId, DialogId, CloseDialog }, { world: { helpdesk } }) {
    const dialog = helpdesk.dialogOf(UserId, DialogId);
    if (!dialog) return unknown();
    // Rating leaves the dialog running unless `CloseDialog` reads as true.
    if (toBoolean(CloseDialog)) helpdesk.dialogs.end(dialog, '本次服务已结束，感谢您的评价');
    return null;
  },
  relateGoods({ DialogId, GoodsNum }, { world: { helpdesk } }) {
    const dialog = helpdesk.dialogs.get(DialogId);
    // The goods number is compared, not set: the dialog must already be about these goods.
    if (dialog?.goodsNum !== GoodsNum) return unknown();
    // In the list, the newest dialog about these goods replaces the earlier ones.
    for (const each of helpdesk.dialogs.all()) {
      // If one customer has dialogs A, B and C about the same goods and C is named, A and B become
      // unlisted and C listed. Other customers' dialogs keep their flag.
      if (each.goodsNum === GoodsNum && each.customer.id === dialog.customer.id)
        each.isListed = each === dialog;
    }
    return null;
  },
});
