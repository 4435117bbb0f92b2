/** "denied" may still be asked for; "blocked" can be changed only in the system settings. */
export type PermissionState = 'granted' | 'denied' | 'blocked';

export interface PermissionAnswer {
  granted: boolean;
  canAskAgain: boolean;
}

export function stateOf({ granted, canAskAgain }: PermissionAnswer): PermissionState {
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
}
