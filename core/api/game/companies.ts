import { get, service } from '#/core/api/service';

/** Accounts of this company's games are QQ accounts, as are some logins of this app. */
export const QQ_COMPANY = '腾讯';

export const companiesApi = service('game', {
  /** Who runs a game. */
  model: get<{ gameId: string }, { Name?: string } | null>('/Api/GameCompanyInfo/GetModel'),
});
