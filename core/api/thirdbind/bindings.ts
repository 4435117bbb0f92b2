import { get, service } from '#/core/api/service';

export enum BindingWay {
  Phone = 4,
}

export const bindingsApi = service('thirdbind', {
  isBound: get<{ Way: BindingWay }, { IsBinding?: boolean } | null>('/Api/Binding/IsBingingByMid'),
});
