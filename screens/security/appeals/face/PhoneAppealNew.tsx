import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { PageButton } from '#/components/controls/PageButton';
import { RuledCard } from '#/components/layout/RuledCard';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { fontSize, space } from '#/core/constants/theme';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import type { ScreenProps } from '#/core/navigation/routes';
import { CommonInput } from '#/screens/security/appeals/form/CommonInput';
import { SIDE } from '#/screens/security/appeals/form/measures';
import { ReasonField } from '#/screens/security/appeals/form/ReasonField';
import { FaceAppealPage } from './FaceAppealPage';
import { FaceCheckConditions } from './FaceCheckConditions';
import { useFaceAppeal } from './useFaceAppeal';

const THROTTLE_MS = 1000;

/** For a user who has lost the bound phone, and can show their face instead. */
export function PhoneAppealNew({ route }: ScreenProps<'PhoneAppealNew'>) {
  const { entries, enter, isComplete, submitAppeal } = useFaceAppeal();
  const submit = useThrottledPress(submitAppeal, THROTTLE_MS);

  return (
    <FaceAppealPage>
      <RuledCard inset={SIDE}>
        <CommonInput
          title="Velmora用户名"
          placeholder="用户名/手机/邮箱"
          isShowClear
          callBackText={enter('UserName')}
        />
        <CommonInput
          title="实名姓名"
          placeholder="请输入实名制姓名"
          isShowClear
          callBackText={enter('RealName')}
        />
        <CommonInput
          title="身份证号码"
          placeholder="请输入身份证号码"
          isShowClear
          callBackText={enter('IdNumber')}
        />
        <ReasonField
          title="手机换绑原因"
          placeholder="请详细描述手机换绑原因"
          isShowClear
          value={entries.ApplyReasons}
          onChange={enter('ApplyReasons')}
        />
      </RuledCard>
      <PageButton label="支付宝人脸验证" disabled={!isComplete} busy={submitAppeal.busy} onPress={submit} />
      <View style={[CommonStyle.rowCenter, styles.other]}>
        <Text style={CommonStyle.text13SubTitleStyle}>如果无法通过人脸验证，请尝试 </Text>
        <Button
          label="提交信息人工审核"
          variant="text"
          size="small"
          textStyle={styles.link}
          onPress={() => NavigationHelper.replaceNextComponent(route.key, 'PhoneAppeal', '手机换绑申诉')}
        />
      </View>
      <FaceCheckConditions />
    </FaceAppealPage>
  );
}

const styles = StyleSheet.create({
  link: { fontSize: fontSize.note },
  other: { flexWrap: 'wrap', marginTop: space.md },
});
