import { useState } from 'react';
import { PageButton } from '#/components/controls/PageButton';
import { CommonInputItem } from '#/components/inputs/CommonInputItem';
import { CommonInputPwd } from '#/components/inputs/CommonInputPwd';
import { SendCodeToBindedWay } from '#/components/inputs/SendCodeToBindedWay';
import { Card } from '#/components/layout/Card';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { Page } from '#/components/layout/Page';
import { ADD_CARD_PURPOSE, withdrawCardsApi } from '#/core/api/newpay/withdrawCards';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import type { ScreenProps } from '#/core/navigation/routes';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { ADD_CARD_TITLE, useAddCardHeader, useAddCardPress } from '#/screens/pay/withdraw-cards/addCardFlow';
import { formatComplaint, IDENTITY_WAYS, isReady } from './ways';

export function BindCardIdentityVerify({ route }: ScreenProps<'BindCardIdentityVerify'>) {
  useAddCardHeader();
  const way = IDENTITY_WAYS[route.params.verifyWay];
  const [text, setText] = useState('');

  const verifyCode = useAddCardPress(async (isStillThere) => {
    dismissKeyboard();
    const complaint = formatComplaint(way, text);
    if (complaint) return ToastUtil.showText(complaint);

    const check = await call(withdrawCardsApi.authenticate, { VerifyCode: text, VerifyWay: way.way });
    if (!check.ok) return;
    const { VerifyResult, Token } = check.data ?? {};
    if (!VerifyResult) return ToastUtil.showText(way.sendWay ? '验证码输入错误' : '支付密码输入错误');
    if (!Token) return;
    // A code works only once, so a user who comes back needs another.
    if (way.sendWay) setText('');
    if (isStillThere()) NavigationHelper.pushNextComponent('AddBankCard', ADD_CARD_TITLE, { token: Token });
  });

  return (
    <Page scroll>
      <Card flush>
        {way.sendWay ? (
          <>
            <CommonInputItem
              title="验证方式"
              content={way.name}
              subContent={route.params.content}
              canEdit={false}
            />
            <CommonSeparator />
            <SendCodeToBindedWay
              title={way.name}
              way={way.sendWay}
              purpose={ADD_CARD_PURPOSE}
              code={text}
              onSaveVerifyCode={setText}
            />
          </>
        ) : (
          <CommonInputPwd title="支付密码" placeholder="请输入支付密码" onSavePwd={setText} />
        )}
      </Card>
      <PageButton label="下一步" disabled={!isReady(way, text)} onPress={verifyCode} />
    </Page>
  );
}
