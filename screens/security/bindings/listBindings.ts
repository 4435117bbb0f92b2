import { type BindingWay, bindingsApi } from '#/core/api/thirdbind/bindings';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';

/** The account's bindings of these types. A phone or an e-mail address has a row only if it is bound. */
export const listBindings = (ways: BindingWay[], options?: CallOptions) =>
  call(bindingsApi.list, { Ways: JSON.stringify(ways) }, options);
