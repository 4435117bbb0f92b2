import LockKeyhole from 'lucide-react-native/icons/lock-keyhole';
import Mail from 'lucide-react-native/icons/mail';
import Smartphone from 'lucide-react-native/icons/smartphone';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { IdentityWays } from '#/components/layout/IdentityWays';
import { Page } from '#/components/layout/Page';
import { LoadState } from '#/components/lists/LoadState';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import type { CardVerifyWay } from '#/core/navigation/params/pay';
import { ADD_CARD_TITLE, useAddCardPress } from '#/screens/pay/withdraw-cards/addCardFlow';
import { useAllowedWays } from './useAllowedWays';

const ICONS = { ByPayPwd: LockKeyhole, ByPhone: Smartphone, ByEmail: Mail };

export function BindCardChooseWay() {
  useHeaderMenu();
  const { ways, status, retry } = useAllowedWays();
  const tapInfoItem = useAddCardPress((_, verifyWay: CardVerifyWay, content: string) =>
    NavigationHelper.pushNextComponent('BindCardIdentityVerify', ADD_CARD_TITLE, { verifyWay, content }),
  );

  return (
    <Page>
      <IdentityWays
        ways={ways.map(({ key, name, remark }) => ({
          icon: ICONS[key],
          title: name,
          value: remark,
          onPress: () => tapInfoItem(key, remark),
        }))}
        placeholder={status !== 'ready' && <LoadState status={status} onRetry={retry} />}
      />
    </Page>
  );
}
