import { get, service } from '#/core/api/service';

/** What an account can be bound to. QQ and WeChat have two codes each: the second is for their logins. */
export enum BindingWay {
  WeChat = 2,
  QQ = 3,
  Phone = 4,
  Email = 5,
  DingTalk = 7,
  Alipay = 8,
  WeChatLogin = 12,
  QQLogin = 13,
}

export interface BindingRecord {
  Id: string;
  Way: BindingWay;
  /**
   * The bound phone number, e-mail address, or QQ or WeChat account. After an unbinding, the row can remain, with null
   * here.
   */
  BindingId?: string | null;
}

export const bindingsApi = service('thirdbind', {
  /** `BindingID` is the bound phone number or e-mail address, masked. */
  isBound: get<{ Way: BindingWay }, { IsBinding?: boolean; BindingID?: string } | null>(
    '/Api/Binding/IsBingingByMid',
  ),
  /** `Ways` is a list of `BindingWay` codes, as JSON text. */
  list: get<{ Ways: string }, BindingRecord[] | null>('/Api/Binding/ListBindingByWays'),
  /** For QQ and WeChat. */
  unbind: get<{ Id: string }>('/Api/Binding/UnBindingByIdUserSide'),
});
