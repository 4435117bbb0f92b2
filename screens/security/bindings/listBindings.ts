import { type BindingWay, bindingsApi } from '#/core/api/thirdbind/bindings';
import { call } from '#/core/request/call';

/** What the account is bound to in any of these ways. A phone or an e-mail address has a row only if it is bound. */
export const listBindings = (...ways: BindingWay[]) => call(bindingsApi.list, { Ways: JSON.stringify(ways) });
