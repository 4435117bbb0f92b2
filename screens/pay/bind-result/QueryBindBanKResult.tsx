import { ActivityIndicator } from 'react-native';
import { Page } from '#/components/layout/Page';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { ThemeColor } from '#/core/constants/colors';
import { closeScreen, returnTo } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { BINDING_FAILED, BindResultPage } from './BindResultPage';
import { useBindResult } from './useBindResult';

/** Opens after the bank's own pages. Once the new card is bound, this page charges it. */
export function QueryBindBanKResult({ route }: ScreenProps<'QueryBindBanKResult'>) {
  const { result, refusal } = useBindResult(route);

  if (result === 'bound') {
    return (
      <BindResultPage
        isSuccess
        heading="绑定银行卡成功"
        line={refusal || ' 您的银行卡已绑定成功，可以正常使用'}
      />
    );
  }
  if (result === 'failed') {
    return (
      <BindResultPage
        heading="绑定银行卡失败"
        line={` ${BINDING_FAILED}`}
        onOtherCard={() => closeScreen(route.key)}
        onOtherPayType={() => returnTo('CashDesk', ({ orderId }) => orderId === route.params.orderId)}
      />
    );
  }
  return (
    <Page contentStyle={CommonStyle.viewColumn}>
      <ActivityIndicator aria-label="加载中" size="large" color={ThemeColor} />
    </Page>
  );
}
