/*
 * Starts and ends helpdesk dialogs for visitors and users, and adds up a user's unread messages. A
 * first visit finds the customer, then opens the dialog for that customer, and the returned ids
 * are what `dialogOver` later needs.
 */
import { ServiceType } from '#/core/api/consult/serviceChat';
import { userMessageApi } from '#/core/api/consult/userMessage';
import { openToVisitors, serve, signedIn } from '#/sandbox/gateway/handlers';
import { consultationsOf } from './consultations';

export const userMessage = serve(userMessageApi, {
  firstVisit: openToVisitors(({ appid, RelatedId, customerIdold }, { world: { helpdesk }, user }) => {
    // A visitor without an account has no `user` and passes. A frozen user is turned away before a
    // customer or dialog is opened.
    if (user?.frozen.consulting) return { IsBlack: true };
    const customer = helpdesk.customers.visiting(user, customerIdold);
    const dialog = helpdesk.dialogs.open(customer, appid, RelatedId);
    return {
      IsBlack: false,
      CustomerId: customer.id,
      CustomerName: customer.name,
      DialogId: dialog.id,
      serviceType: dialog.stage === 'agent' ? ServiceType.Agent : ServiceType.Robot,
    };
  }),
  metaData: () => null,
  dialogOver({ dialogId, customerId }, { world: { helpdesk } }) {
    const dialog = helpdesk.dialogOf(customerId, dialogId);
    // An unknown dialog is ignored, so ending it gives the same null.
    if (dialog) helpdesk.dialogs.end(dialog);
    return null;
  },
  unreadTotal: signedIn(({ appid }, { world, user }) =>
    consultationsOf(world, user, appid).reduce((total, { unread }) => total + unread, 0),
  ),
});
