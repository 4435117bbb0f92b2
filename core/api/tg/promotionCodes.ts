import { get, service } from '#/core/api/service';

export const promotionCodesApi = service('tg', {
  isCode: get<{ regCode: string }, boolean>('/Api/Extension/RedPacket/NeedRedirectInvitePage'),
});
