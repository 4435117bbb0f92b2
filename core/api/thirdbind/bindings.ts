import { get, service } from '#/core/api/service';

export enum BindingWay {
  Phone = 4,
  Email = 5,
}

export const bindingsApi = service('thirdbind', {
  /** `BindingID` is the bound number or address, masked. */
  isBound: get<{ Way: BindingWay }, { IsBinding?: boolean; BindingID?: string } | null>(
    '/Api/Binding/IsBingingByMid',
  ),
});
