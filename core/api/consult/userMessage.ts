import { get, service } from '#/core/api/service';

interface FirstVisitQuery {
  appid: string;
  SourcePageTitle: string;
  SourcePageUrl: string;
  /** The goods number, in a chat about goods. */
  RelatedId?: string;
  /** As whom the user was known in the chat before. */
  customerIdold?: string;
  customerNameold?: string;
}

/** A user's session with customer service. */
export interface ServiceSession {
  /** The account may not contact customer service. */
  IsBlack?: boolean;
  /** The user, as customer service knows them. */
  CustomerId?: string;
  CustomerName?: string;
  DialogId?: string;
  /** 2 with a person, otherwise the robot. */
  serviceType?: number;
}

export const userMessageApi = service('consult', {
  firstVisit: get<FirstVisitQuery, ServiceSession | null>('/Api/UserMessage/UserFirstVisit'),
  /** Of all the user's goods consultations. */
  unreadTotal: get<{ appid: string }, number | null>('/Api/CustomerDialogSource/GetUnReadTotal'),
});
