import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Switch } from '#/components/controls/Switch';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { LinkRow } from '#/components/layout/LinkRow';
import { type MerchantInfo, OpenStatus } from '#/core/api/merchant/merchantInfo';
import { CommonFF3636 } from '#/core/constants/colors';

const LABEL = '营业状态';
const WORDS: { [Status in OpenStatus]?: string } = {
  [OpenStatus.Open]: '营业中',
  [OpenStatus.Resting]: '休息中',
};

interface StatusRowProps {
  info: MerchantInfo;
  onSwitch: () => void;
}

/** Shows whether the merchant is open, and switches that after a confirmation. If suspended, a press shows why. */
export function StatusRow({ info: { OpenStatus: status, AuditInfo }, onSwitch }: StatusRowProps) {
  const [dialog, setDialog] = useState<'switch' | 'reason'>();
  const close = () => setDialog(undefined);
  const word = status === undefined ? undefined : WORDS[status];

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
        <LinkRow
          title={LABEL}
          value={word}
          trailing={
            word && (
              <Switch
                label={LABEL}
                value={status === OpenStatus.Open}
                onValueChange={() => setDialog('switch')}
              />
            )
          }
        />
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
  suspended: { color: CommonFF3636 },
});
