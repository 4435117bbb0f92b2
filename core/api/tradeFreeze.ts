/** Why a function is frozen for the user, and until when. */
export interface TradeFreezeInfo {
  Remark?: string;
  ExpirationTime?: string;
}
