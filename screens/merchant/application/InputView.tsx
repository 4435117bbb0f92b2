import { StyleSheet, Text, View } from 'react-native';
import { Checkbox } from '#/components/controls/Checkbox';
import { PageButton } from '#/components/controls/PageButton';
import { rowStyles } from '#/components/form/rows/rowStyles';
import { Card } from '#/components/layout/Card';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { EvidenceGrid } from '#/components/uploads/EvidenceGrid';
import { ThemeColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import type { usePictureUploads } from '#/core/uploads/usePictureUploads';
import { LongTextField } from '#/screens/merchant/parts/LongTextField';
import { missingIn } from './draft';
import { FieldRow, PageLink, Row, ShopNameRow } from './formRows';
import type { Application } from './useApplication';

interface InputViewProps {
  application: Application;
  /** The name of the merchant kind. */
  name: string | undefined;
  logo: ReturnType<typeof usePictureUploads>;
}

export function InputView({ application, name, logo }: InputViewProps) {
  const { values, edit, deposit, isMall, next, apply } = application;
  const due = deposit === undefined ? '' : (deposit?.Deposit ?? '0.00');

  return (
    <>
      <Card flush>
        <Row title="申请业务">
          <Text numberOfLines={1} style={[rowStyles.value, styles.kind]}>
            {name}
          </Text>
          <PageLink title="了解详情" page="DetailUrl" application={application} />
        </Row>
        <Row title="诚信保证金">
          <Text style={[rowStyles.value, styles.deposit]}>{`${due}元`}</Text>
        </Row>
        <ShopNameRow
          label="商家名称"
          placeholder="请输入商家名称"
          maxLength={20}
          value={values.shopName}
          onChangeText={(shopName) => edit({ shopName })}
        />
        <FieldRow
          label="联系人"
          placeholder="请输入联系人姓名"
          value={values.contact}
          onChangeText={(contact) => edit({ contact })}
        />
        <FieldRow
          label="联系电话"
          placeholder="请输入联系电话"
          keyboardType="number-pad"
          digits="phone"
          value={values.phone}
          onChangeText={(phone) => edit({ phone })}
        />
        <FieldRow
          label="联系QQ"
          placeholder="请输入联系QQ"
          keyboardType="number-pad"
          value={values.qq}
          onChangeText={(qq) => edit({ qq })}
        />
      </Card>

      <Card style={styles.block}>
        <Text style={rowStyles.text}>商家LOGO</Text>
        <EvidenceGrid title="LOGO" offersCamera uploads={logo} disabled={apply.busy} />
        <LongTextField
          label="商家简介"
          placeholder="请输入商家简介或申请理由（必填）"
          maxLength={250}
          value={values.introduction}
          onChangeText={(introduction) => edit({ introduction })}
        />
      </Card>

      <View style={[CommonStyle.viewRow, styles.agreement]}>
        <Checkbox
          label="我已阅读并同意"
          size={16}
          checked={values.agreed}
          onChange={(agreed) => edit({ agreed })}
        >
          <Text style={[CommonStyle.text12LightStyle, styles.consent]}>我已阅读并同意</Text>
        </Checkbox>
        <PageLink
          title="商家服务协议"
          label="《商家服务协议》"
          page="ProtocolUrl"
          application={application}
        />
      </View>
      <PageButton
        label={isMall ? '下一步' : '支付保证金'}
        lacks={missingIn(values)}
        busy={apply.busy}
        onPress={next}
      />
    </>
  );
}

const styles = StyleSheet.create({
  kind: { flex: 1, marginRight: space.sm },
  deposit: { fontWeight: '600', color: ThemeColor },
  block: { gap: space.md, padding: space.lg },
  agreement: { marginTop: space.md, marginHorizontal: space.lg },
  consent: { lineHeight: 18 },
});
