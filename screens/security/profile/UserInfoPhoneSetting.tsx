import { useState } from 'react';
import { CommonInputItem } from '#/components/inputs/CommonInputItem';
import { Card } from '#/components/layout/Card';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { Page } from '#/components/layout/Page';
import {
  CONTACT_PHONE_PURPOSE,
  ContactPhoneCode,
  profileApi,
  SAME_PROFILE,
} from '#/core/api/newuser/profile';
import { SendWay } from '#/core/api/thirdbind/boundCode';
import { space } from '#/core/constants/theme';
import { useLatest } from '#/core/hooks/useLatest';
import { useSafeRequest } from '#/core/hooks/useSafeRequest';
import { closeScreen } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { toastFailure } from '#/core/request/failures';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { isRightPhone } from '#/core/validation/contact';
import { isInteger } from '#/core/validation/texts';
import { CommonSendCodeItem } from '#/screens/security/code-sender/CommonSendCodeItem';
import { announceChange } from '#/screens/security/parts/announceChange';
import { SubmitButton } from '#/screens/security/parts/SubmitButton';

/** The contact phone. The service may want a code that was sent to the new one. */
export function UserInfoPhoneSetting({ route, navigation }: ScreenProps<'UserInfoPhoneSetting'>) {
  const current = route.params?.phone ?? '';
  const [phone, setPhone] = useState(current);
  const [code, setCode] = useState('');
  const [needsCode, setNeedsCode] = useState(false);
  const [isReady, setReady] = useState(current !== '');
  const change = useSafeRequest((PhoneNum: string, Code: string) =>
    call(profileApi.change, { ...SAME_PROFILE, PhoneNum, Code }),
  );
  const latest = useLatest();
  const close = () => closeScreen(navigation);

  function changePhone(typed: string) {
    latest.cancel();
    setPhone(typed);
    setReady(typed !== '');
    if (typed !== '') return;
    setNeedsCode(false);
    setCode('');
  }

  function changeCode(typed: string) {
    setCode(typed);
    setReady(isInteger(typed, 6, 6));
  }

  /** Checks the number. The service answers with a refusal every time, whose code says what to do. */
  async function test() {
    if (phone === current && !change.mayBeDone) return close();
    if (!isRightPhone(phone)) return ToastUtil.showText('手机号码格式错误');
    const isCurrent = latest.begin();
    const answer = await call(profileApi.testContactPhone, { PhoneNum: phone }, { quiet: true });
    if (answer.ok || answer.kind === 'transport' || !isCurrent()) return;
    if (answer.code === ContactPhoneCode.Unchanged) close();
    else if (answer.code === ContactPhoneCode.NeedsCode) {
      setNeedsCode(true);
      setReady(false);
    } else toastFailure(answer);
  }

  async function save() {
    if (announceChange(await change(phone, code))) close();
  }

  return (
    <Page scroll>
      <Card flush>
        <CommonInputItem
          title="手机号码"
          placeholder="请输入手机号码"
          keyboardType="number-pad"
          digits="phone"
          maxLength={11}
          content={phone}
          onSaveText={changePhone}
        />
        {needsCode && <CommonSeparator rightMargin={space.md} />}
        <CommonSendCodeItem
          title="手机验证码"
          phoneNum={phone}
          needCheckPhoneNum
          sendWay={SendWay.Phone}
          purpose={CONTACT_PHONE_PURPOSE}
          visible={needsCode}
          code={code}
          saveVerifyCode={changeCode}
        />
      </Card>
      <SubmitButton label="提交" enabled={isReady} onPress={needsCode && code ? save : test} />
    </Page>
  );
}
