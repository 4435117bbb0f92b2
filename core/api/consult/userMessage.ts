import { get, service } from '#/core/api/service';

interface FirstVisitQuery {
  appid: string;
  SourcePageTitle: string;
  SourcePageUrl: string;
  /** The goods number. */
  RelatedId: string;
  /** Who served the user about these goods before. */
  customerIdold?: string;
  customerNameold?: string;
}

export const userMessageApi = service('consult', {
  firstVisit: get<FirstVisitQuery, { IsBlack?: boolean } | null>('/Api/UserMessage/UserFirstVisit'),
  /** Of all the user's goods consultations. */
  unreadTotal: get<{ appid: string }, number | null>('/Api/CustomerDialogSource/GetUnReadTotal'),
});
