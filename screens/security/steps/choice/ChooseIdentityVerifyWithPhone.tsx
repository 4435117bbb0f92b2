import ScanFace from 'lucide-react-native/icons/scan-face';
import Smartphone from 'lucide-react-native/icons/smartphone';
import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import type { Way } from '#/components/layout/IdentityWays';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { FaceGuarded } from '#/core/api/securityverify/faceNeed';
import { BindingWay, bindingsApi } from '#/core/api/thirdbind/bindings';
import { fontSize, space } from '#/core/constants/theme';
import { useLoad } from '#/core/hooks/useLoad';
import { pushTitled } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { useStepFaceCheck } from '#/screens/security/steps/frame/useStepFaceCheck';
import { WaysPage } from '#/screens/security/steps/frame/WaysPage';

const APPEAL = '手机换绑申诉';

/** The choice of a proof before the bound phone is changed. */
export function ChooseIdentityVerifyWithPhone({
  route: { params },
}: ScreenProps<'ChooseIdentityVerifyWithPhone'>) {
  const title = params?.title;
  const { need, checkFace } = useStepFaceCheck(FaceGuarded.Phone);
  const mayTakePhone = need.status === 'ready' && !need.data?.IsNeedCert;
  const phone = useLoad((options) => call(bindingsApi.isBound, { Way: BindingWay.Phone }, options), {
    enabled: mayTakePhone,
  });
  const remark = phone.data?.BindingID;

  const byPhone: Way = {
    icon: Smartphone,
    title: '验证原手机',
    value: remark,
    onPress: () =>
      pushTitled('IdentityVerifyWithPhone', title, { operateType: 'Change', verifyWay: 'ByPhone', remark }),
  };
  const byFace: Way = { icon: ScanFace, title: '支付宝人脸认证', onPress: checkFace };

  return (
    // Show both rows at once. The phone's row comes first, and must not push the other away from under a finger.
    <WaysPage
      ways={phone.data?.IsBinding ? [byPhone, byFace] : [byFace]}
      loads={[mayTakePhone ? phone : need]}
    >
      <View style={[CommonStyle.rowCenter, styles.appeal]}>
        <Text style={CommonStyle.text13SubTitleStyle}>以上方式不可用，试试</Text>
        <Button
          label={APPEAL}
          variant="text"
          size="small"
          textStyle={styles.link}
          onPress={() => pushTitled('PhoneAppeal', APPEAL)}
        />
      </View>
    </WaysPage>
  );
}

const styles = StyleSheet.create({
  link: { fontSize: fontSize.note },
  appeal: { marginTop: space.lg, gap: space.xs },
});
