/*
 * Tells the owner of a blocked account the reason and the end of the block, with links to help
 * below. The parent holds the state: the button and `onBack` just call `onClose`, and the alert
 * stays until the parent clears `lock`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { CommonSubTitleGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import type { AccountLock } from '#/core/login/failures';
import { LockTips } from './LockTips';

interface Props {
  /** The alert shows while this is set. */
  lock: AccountLock | undefined;
  onClose: () => void;
  /** Runs in place of `onClose` once a help link has opened its page. */
  onHelp?: () => void;
}

/**
 * Without `onHelp`, following a help link closes the alert like the button does. The body is built
 * even while `lock` is undefined, so its fields are read with `?.`.
 */
export function AccountLockAlert({ lock, onClose, onHelp = onClose }: Props) {
  return (
    <CommonAlert
      visible={lock !== undefined}
      title="您的账户已被系统封停"
      sure="确定"
      sureClick={onClose}
      onBack={onClose}
      custom={
        <View style={styles.body}>
          <Text style={styles.line}>封停原因：{lock?.reason}</Text>
          <Text style={styles.line}>解封时间：{lock?.date}</Text>
          <LockTips onClose={onHelp} />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  body: { gap: space.xs, marginTop: space.lg, marginHorizontal: space.lg },
  line: { fontSize: fontSize.note, lineHeight: 20, color: CommonSubTitleGrayColor, textAlign: 'center' },
});
