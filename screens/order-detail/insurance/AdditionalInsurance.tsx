import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { IconButton } from '#/components/controls/IconButton';
import { InlineLink } from '#/components/controls/InlineLink';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { AgreementDialog } from '#/components/form/prompts/AgreementDialog';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { BottomBar } from '#/components/layout/BottomBar';
import { Card } from '#/components/layout/Card';
import { Page } from '#/components/layout/Page';
import { LoadState } from '#/components/lists/LoadState';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonLightGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, goodsGradient, space } from '#/core/constants/theme';
import type { ScreenProps } from '#/core/navigation/routes';
import { BxItem } from './BxItem';
import { useAdditionalInsurance } from './useAdditionalInsurance';

/** All of these are on one page, so each link opens that page. */
const AGREEMENTS = [
  '《中国人民保险购买须知》',
  '《什么是交易安全险》',
  '《隐私政策》',
  '《保险经纪委托》',
  '《客户告知书》',
];

/** A buyer insures an order that was bought without insurance. */
export function AdditionalInsurance({ route }: ScreenProps<'AdditionalInsurance'>) {
  useHeaderMenu();
  const { amount, configs, plans, chosenIndex, choose, notice, agreementUrl, buyInsurance } =
    useAdditionalInsurance(route.params);
  const [dialog, setDialog] = useState<'notice' | 'agreement'>();
  const close = () => setDialog(undefined);

  return (
    <Page
      scroll
      footer={
        <BottomBar>
          <Button
            label="确定"
            gradient={goodsGradient}
            busy={buyInsurance.busy}
            onPress={buyInsurance}
            style={styles.button}
          />
        </BottomBar>
      }
    >
      <Card style={styles.stack}>
        <View style={CommonStyle.viewRow}>
          <Text role="heading" style={CommonStyle.text15DefaultBoldStyle}>
            交易包赔
          </Text>
          <IconButton
            label="交易包赔说明"
            icon={CircleQuestionMark}
            size={15}
            color={CommonLightGrayColor}
            onPress={() => setDialog('notice')}
            style={styles.tip}
          />
        </View>
        {configs.status !== 'ready' && <LoadState status={configs.status} onRetry={configs.reload} />}
        {plans.map((config, index) => (
          <BxItem
            key={index}
            config={config}
            amount={amount}
            isChosen={index === chosenIndex}
            onPress={() => choose(index)}
          />
        ))}
        <Text style={styles.foot}>
          本模块为包赔服务购买，选择购买表示您已阅读、理解并同意
          {AGREEMENTS.map((name) => (
            <InlineLink key={name} onPress={() => setDialog('agreement')} style={styles.link}>
              {name}
            </InlineLink>
          ))}
          。为保障您的权益将会安全记录您的操作。
        </Text>
      </Card>
      <CommonAlert
        visible={dialog === 'notice'}
        htmlString={notice}
        userHTMLView
        textAlign="left"
        sure="我知道了"
        sureClick={close}
        onBack={close}
      />
      <AgreementDialog visible={dialog === 'agreement'} url={agreementUrl} closeDialog={close} />
    </Page>
  );
}

const styles = StyleSheet.create({
  stack: { gap: 10 },
  tip: { margin: -10 },
  foot: { marginTop: space.xs, fontSize: fontSize.caption, lineHeight: 18, color: CommonLightGrayColor },
  link: { color: ThemeColor },
  button: { flex: 1, height: 48 },
});
