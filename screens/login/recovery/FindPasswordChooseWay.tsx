/*
 * Lists the bindings that `FindPasswordFirst` found and opens `FindPasswordVerify` for the chosen
 * one.
 */
import { BoundWay } from '#/core/api/login/codes';
import { navigateTo } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { FormPage } from '#/screens/login/parts/FormPage';
import { BoundWayRows } from '#/screens/login/proof/BoundWayRows';

const TITLES = { [BoundWay.Phone]: '通过绑定手机找回', [BoundWay.Email]: '通过绑定邮箱找回' };

export function FindPasswordChooseWay({ route }: ScreenProps<'FindPasswordChooseWay'>) {
  // `code` came with the lookup and must travel on, since the next screen sends it as
  // `FindPwdWayCode`.
  const { code, datas } = route.params;

  return (
    <FormPage title="找回密码">
      <BoundWayRows
        ways={datas}
        titles={TITLES}
        onChoose={(chosen) => navigateTo('FindPasswordVerify', { ...chosen, code })}
      />
    </FormPage>
  );
}
