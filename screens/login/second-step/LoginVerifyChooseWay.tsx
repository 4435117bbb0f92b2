import { LoadState } from '#/components/lists/LoadState';
import { BoundWay } from '#/core/api/login/codes';
import { loginApi } from '#/core/api/login/login';
import { useLoad } from '#/core/hooks/useLoad';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { FormPage } from '#/screens/login/parts/FormPage';
import { BoundWayRows } from '#/screens/login/proof/BoundWayRows';
import { offeredWays } from '#/screens/login/proof/proof';

const TITLES = { [BoundWay.Phone]: '通过绑定手机验证', [BoundWay.Email]: '通过绑定邮箱验证' };

export function LoginVerifyChooseWay({ route }: ScreenProps<'LoginVerifyChooseWay'>) {
  const { code, account } = route.params;
  const { data, status, reload } = useLoad(
    (options) => call(loginApi.authTwoWays, { MemberCode: code }, options),
    { key: code },
  );
  const ways = offeredWays(data);

  return (
    <FormPage title="异常验证" notice="系统检测到账户登录异常，为了您的账户安全，请完成以下验证。">
      <BoundWayRows
        ways={ways}
        titles={TITLES}
        onChoose={(chosen) =>
          NavigationHelper.pushNextComponent('LoginVerifySecondStep', '', { ...chosen, code, account })
        }
      />
      {ways.length === 0 && <LoadState status={status} onRetry={reload} emptyTitle="暂无可用的验证方式" />}
    </FormPage>
  );
}
