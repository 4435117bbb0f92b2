import { get, postJson, service } from '#/core/api/service';

interface FirstVisitQuery {
  appid: string;
  SourcePageTitle: string;
  SourcePageUrl: string;
  /** The goods number, in a chat about goods. */
  RelatedId?: string;
  /** The `CustomerId` and name that the user had in the chat before. */
  customerIdold?: string;
  customerNameold?: string;
}

/** A user's session with customer service. */
export interface ServiceSession {
  /** The account may not contact customer service. */
  IsBlack?: boolean;
  /** The user's id at customer service. */
  CustomerId?: string;
  CustomerName?: string;
  DialogId?: string;
  /** 2 with a person, otherwise the robot. */
  serviceType?: number;
}

interface MetaData {
  appid: string;
  /** What the agent is told of the device. */
  Meta: Record<string, string>;
  CustomerId?: string;
  DialogId?: string;
  CustomerName?: string;
}

interface DialogEnd {
  appid: string;
  customerId?: string;
  dialogId?: string;
  customerName?: string;
}

export const userMessageApi = service('consult', {
  firstVisit: get<FirstVisitQuery, ServiceSession | null>('/Api/UserMessage/UserFirstVisit'),
  metaData: postJson<MetaData>('/Api/UserMessage/UserMetaData'),
  /** Call when the app finds out that its dialog has ended. */
  dialogOver: postJson<DialogEnd>('/Api/UserMessage/DialogOver'),
  /** The unread count of all the user's goods consultations. */
  unreadTotal: get<{ appid: string }, number | null>('/Api/CustomerDialogSource/GetUnReadTotal'),
});
