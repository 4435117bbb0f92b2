import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { CheckMark } from '#/components/controls/CheckMark';
import { PageButton } from '#/components/controls/PageButton';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { InputRow } from '#/components/inputs/InputRow';
import { Card } from '#/components/layout/Card';
import { Page } from '#/components/layout/Page';
import { RuledCard } from '#/components/layout/RuledCard';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { certificateApi } from '#/core/api/order/certificate';
import { VerifyWay } from '#/core/api/securityverify/configuration';
import { space } from '#/core/constants/theme';
import { useLoad } from '#/core/hooks/useLoad';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { ImageBrowserTool } from '#/core/media/ImageBrowserTool';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { IdentityEntryRow } from '#/screens/order-detail/identity/IdentityEntryRow';
import { CERTIFICATE } from '#/screens/order-detail/identity/scenes';
import { useIdentityCheck } from '#/screens/order-detail/identity/useIdentityCheck';
import { certificatePicture } from './certificatePicture';
import { StepIndicator } from './StepIndicator';

/** A buyer proves who they are once, and can fetch the order's certificate from then on. */
export function TransactionProof({ route }: ScreenProps<'TransactionProof'>) {
  useHeaderMenu();
  const { orderId } = route.params;
  const earlier = useLoad(
    (options) => call(certificateApi.isApplied, { OrderId: orderId }, { ...options, quiet: true }),
    {
      key: orderId,
    },
  );
  const check = useIdentityCheck(CERTIFICATE);
  const [hasPassed, setPassed] = useState(false);
  const isApplied = hasPassed || Boolean(earlier.data);

  const submitClick = useSubmitLock(async () => {
    const answer = await call(certificateApi.apply, {
      verifyWay: check.way ?? VerifyWay.PayPassword,
      orderId,
      verifyCode: check.entry,
      Purpose: CERTIFICATE.Purpose,
    });
    if (answer.ok && answer.data) return setPassed(true);
    // Reload both, without blocking the button.
    void earlier.reload();
    void check.retryWay();
  });

  const showCertificate = useSubmitLock(async (isStillThere) => {
    const picture = await certificatePicture(orderId, 'app');
    if (!picture.ok || !isStillThere()) return;
    const { url, bearer } = picture.data;
    ImageBrowserTool.showImage([{ type: 'image', url }], 0, bearer, '');
  });

  return (
    <Page scroll>
      <StepIndicator isApplied={isApplied} />
      {isApplied ? (
        <>
          <ApplySuccessView />
          <PageButton label="下载交易证明" busy={showCertificate.busy} onPress={showCertificate} />
        </>
      ) : (
        <>
          <RuledCard inset={space.lg} style={styles.card}>
            <InputRow title="验证方式" titleWidth={78}>
              <Text style={CommonStyle.text14DefaultStyle}>
                {check.isByCode ? `${check.wayName} ${check.remark}` : check.wayName}
              </Text>
            </InputRow>
            <IdentityEntryRow check={check} />
          </RuledCard>
          <PageButton
            label="下一步"
            disabled={!check.isComplete}
            busy={submitClick.busy}
            onPress={submitClick}
          />
        </>
      )}
    </Page>
  );
}

function ApplySuccessView() {
  return (
    <Card style={[CommonStyle.viewColumn, styles.card, styles.success]}>
      <CheckMark checked size={60} />
      <Text style={CommonStyle.text15DefaultBoldStyle}>恭喜您，交易证明申请成功！</Text>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: 14, borderRadius: 14 },
  success: { height: 219, gap: space.xl },
});
