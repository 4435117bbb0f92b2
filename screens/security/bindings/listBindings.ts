import { type BindingWay, bindingsApi } from '#/core/api/thirdbind/bindings';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';

/** What the account is bound to in any of these ways. A phone or an e-mail address has a row only if it is bound. */
export const listBindings = (ways: BindingWay[], options?: CallOptions) =>
  call(bindingsApi.list, { Ways: JSON.stringify(ways) }, options);
