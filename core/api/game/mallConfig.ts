import { get, service } from '#/core/api/service';

/** Which of the merchants' channels are open for a server and a goods type. */
export interface MallAndReceiving {
  isMall?: boolean;
  receiving?: boolean;
}

export const mallConfigApi = service('game', {
  channels: get<{ lastId: string; goodsTypeId: string }, MallAndReceiving>(
    '/Api/MallGameConfig/GetMallAndReceiving',
  ),
});
