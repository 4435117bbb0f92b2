import { businessGroupsApi } from '#/core/api/imservice/businessGroups';
import { serve, signedIn } from '#/sandbox/gateway/handlers';
import { toNumber } from '#/sandbox/gateway/params';

export const businessGroups = serve(businessGroupsApi, {
  list: signedIn(({ businessId, businessCode, groupType }, { world, user }) =>
    world.chats
      .of(user.id)
      .filter(({ business, code }) => business === businessId && code === businessCode)
      .filter(({ type }) => type === toNumber(groupType))
      .map(({ id }) => ({ GroupId: id })),
  ),
});
