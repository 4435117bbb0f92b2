import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { LoginTool } from '#/core/session/LoginTool';

/** Opens the confirmation of a repeat charge for the account that these goods delivered. */
export function openRepeatCharge(shopNumber: string) {
  void LoginTool.asyncGetChildToken('order');
  NavigationHelper.pushNextComponent('NumChargeOrderSure', '', { shopNumber, isXc: true });
}
