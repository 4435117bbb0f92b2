/*
 * Lists a signed-in user's consultations within one app and takes single ones off that list. Both
 * methods start from `consultationsOf`, so its filter on app, owner and `isListed` decides what
 * can be seen and what can be hidden.
 */
import dayjs from 'dayjs';
import { type ConsultDialogRow, consultationsApi } from '#/core/api/consult/consultations';
import { serve, signedIn } from '#/sandbox/gateway/handlers';
import { previewOf } from '#/sandbox/world/helpdesk/dialogs';
import type { ServiceDialog } from '#/sandbox/world/helpdesk/record';
import type { User } from '#/sandbox/world/users';
import type { World } from '#/sandbox/world/world';

/** The user's list of consultations, the newest first. */
export const consultationsOf = ({ helpdesk }: World, user: User, appId: string) =>
  helpdesk.dialogs
    .all()
    .filter((dialog) => dialog.isListed && dialog.appId === appId && dialog.customer.userId === user.id);

const toRow = (dialog: ServiceDialog): ConsultDialogRow => ({
  RelateId: dialog.goodsNum,
  DialogId: dialog.id,
  UserId: dialog.customer.id,
  Appid: dialog.appId,
  MemberUnReadTotal: dialog.unread,
  LastContent: previewOf(dialog.messages.at(-1)),
  LastActiveTime: dayjs(dialog.lastActiveAt).format('MM/DD/YYYY HH:mm:ss'),
});

export const consultations = serve(consultationsApi, {
  recent: signedIn(({ appid }, { world, user }) => consultationsOf(world, user, appid).map(toRow)),
  hide: signedIn(({ dialogId, appId }, { world, user }) => {
    // Searching the user's own list means that another user's dialog id finds nothing. That case,
    // and a dialog already hidden, still answer null.
    const dialog = consultationsOf(world, user, appId).find(({ id }) => id === dialogId);
    // Hiding clears a flag and leaves the dialog in the helpdesk.
    if (dialog) dialog.isListed = false;
    return null;
  }),
});
