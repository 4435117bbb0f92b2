import { StyleSheet, Text, View } from 'react-native';
import { Checkbox } from '#/components/controls/Checkbox';
import { Touchable } from '#/components/controls/Touchable';
import { usePublishDraft } from '#/components/form/publish/draftStore';
import type { PublishEntry } from '#/components/form/publish/usePublishEntry';
import { CommonSubTitleGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { type Protocol, useShowProtocol } from './ProtocolSheet';

interface AgreementLineProps {
  form: Pick<PublishEntry, 'draft'>;
  onRead?: () => void;
  /** Adds the link to the safety rules. */
  withSafetyRules?: boolean;
  /** How long the checkbox ignores further taps. */
  throttleMs?: number;
}

/** The checkbox for the seller's consent, and links to the agreements. */
export function AgreementLine(props: AgreementLineProps) {
  const { form, onRead, withSafetyRules = true, throttleMs = 0 } = props;
  const isAgreed = usePublishDraft(form, ({ draft }) => draft.agreed);
  const toggle = useThrottledPress((agreed: boolean) => form.draft.enter({ agreed }), throttleMs);
  return (
    <View style={styles.line}>
      <Checkbox label="同意用户服务协议" size={16} checked={isAgreed} onChange={toggle}>
        <Text style={styles.text}>我已阅读并同意</Text>
      </Checkbox>
      <ProtocolLink name="用户服务协议" onPress={onRead} />
      {withSafetyRules && (
        <>
          <Text style={styles.text}>并知晓</Text>
          <ProtocolLink name="交易安全规范" onPress={onRead} />
        </>
      )}
    </View>
  );
}

function ProtocolLink({ name, onPress }: { name: Protocol; onPress?: () => void }) {
  const showProtocol = useShowProtocol();
  const label = `《${name}》`;
  return (
    <Touchable
      role="link"
      label={label}
      hitSlop={{ top: 10, bottom: 10 }}
      onPress={() => {
        onPress?.();
        return showProtocol(name);
      }}
    >
      <Text style={[styles.text, styles.link]}>{label}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  // Wraps on a narrow phone.
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    rowGap: space.xxs,
    paddingHorizontal: space.lg,
    paddingTop: space.sm,
  },
  text: { fontSize: fontSize.caption, lineHeight: 18, color: CommonSubTitleGrayColor },
  link: { color: ThemeColor },
});
