/** The app's own data in a push notification. */
export interface RemoteNotiPayload {
  /** A `NotificationKind`, perhaps as a text. */
  sysType?: number | string;
  businessId?: string;
  /** The id of the order or the case, or the goods number. */
  businessCode?: string;
  groupId?: string;
  /** In an inquiry: the partner's `CurrentRole`. */
  userType?: number | string;
  /** JSON text whose `relateId` is the goods number of a consultation. */
  ExtendInfo?: string;
  url?: string;
}

export enum NotificationKind {
  SiteMessage = 1,
  Chat = 2,
  CustomerService = 3,
  WebPage = 4,
}
