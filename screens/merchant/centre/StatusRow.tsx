import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Switch } from '#/components/controls/Switch';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { LinkRow } from '#/components/layout/LinkRow';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { type MerchantInfo, OpenStatus } from '#/core/api/merchant/merchantInfo';
import { CommonFF3636 } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';

const LABEL = '营业状态';
const WORDS: { [Status in OpenStatus]?: string } = {
  [OpenStatus.Open]: '营业中',
  [OpenStatus.Resting]: '休息中',
};

interface StatusRowProps {
  info: MerchantInfo;
  onSwitch: () => void;
}

/** Whether the merchant is open. Once confirmed, the merchant opens or rests; a suspended one is told why. */
export function StatusRow({ info: { OpenStatus: status, AuditInfo }, onSwitch }: StatusRowProps) {
  const [dialog, setDialog] = useState<'switch' | 'reason'>();
  const close = () => setDialog(undefined);
  const word = status && WORDS[status];

  return (
    <>
      {status === OpenStatus.Suspended ? (
        <LinkRow
          title={LABEL}
          value="商家服务被暂停"
          valueStyle={styles.suspended}
          onPress={() => setDialog('reason')}
        />
      ) : (
        <View style={[CommonStyle.viewRow, styles.row]}>
          <Text style={[CommonStyle.text14DefaultStyle, styles.label]}>{LABEL}</Text>
          {word && (
            <>
              <Text style={CommonStyle.text14LightStyle}>{word}</Text>
              <Switch
                label={LABEL}
                value={status === OpenStatus.Open}
                onValueChange={() => setDialog('switch')}
              />
            </>
          )}
        </View>
      )}
      <CommonAlert
        visible={dialog === 'reason'}
        title="商家服务暂停原因"
        message={AuditInfo}
        sure="我知道了"
        sureClick={close}
      />
      <CommonAlert
        visible={dialog === 'switch'}
        title="您确定要切换营业状态吗？"
        cancel="取消"
        sure="确定"
        cancelClick={close}
        sureClick={() => {
          close();
          onSwitch();
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 50, gap: space.sm, paddingHorizontal: space.md },
  label: { flex: 1 },
  suspended: { color: CommonFF3636 },
});
