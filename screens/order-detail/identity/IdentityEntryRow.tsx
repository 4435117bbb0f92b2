import { StyleSheet } from 'react-native';
import { InputRow } from '#/components/inputs/InputRow';
import { SendCodeButton } from '#/components/inputs/SendCodeButton';
import { TextField } from '#/components/inputs/TextField';
import { useSendButton } from '#/components/inputs/useSendButton';
import { boundCodeApi, SENT_TOO_SOON, SendWay } from '#/core/api/thirdbind/boundCode';
import { fontSize, space } from '#/core/constants/theme';
import { call } from '#/core/request/call';
import { isRecord } from '#/core/text/json';
import type { IdentityScene } from './scenes';
import type { IdentityCheck } from './useIdentityCheck';

const CODE_LIMITS = { maxLength: 6, keyboardType: 'number-pad' } as const;
const PASSWORD_LIMITS = { maxLength: 20 } as const;

export function IdentityEntryRow({ check }: { check: IdentityCheck }) {
  const { scene, isByCode, wayName, entry, enter } = check;
  return (
    <InputRow title={wayName} titleWidth={78} style={styles.row}>
      <TextField
        label={wayName}
        value={entry}
        placeholder={`请输入${wayName}`}
        secureTextEntry={!isByCode}
        autoComplete={isByCode ? 'one-time-code' : 'off'}
        digits={isByCode ? 'number' : undefined}
        {...(scene.limitsEntry && (isByCode ? CODE_LIMITS : PASSWORD_LIMITS))}
        onChangeText={enter}
        style={styles.input}
      />
      {isByCode && <CodeButton scene={scene} />}
    </InputRow>
  );
}

function CodeButton({ scene: { Purpose, sendText, resumesWait } }: { scene: IdentityScene }) {
  async function getCodeAction() {
    const sent = await call(boundCodeApi.send, { Purpose, SendWay: SendWay.Phone });
    if (sent.ok || !resumesWait || sent.kind !== 'refusal' || sent.code !== SENT_TOO_SOON) return sent.ok;
    const data = sent.envelope.StatusData?.ResultData;
    return (isRecord(data) && Number(data.ResidueTime)) || 0;
  }
  const look = { first: sendText, again: sendText, throttleMs: 0 };
  return <SendCodeButton {...useSendButton(getCodeAction, look)} />;
}

const styles = StyleSheet.create({
  // The narrowest phones have just room for the label, the placeholder and the button.
  row: { paddingRight: space.md },
  input: { flex: 1, alignSelf: 'stretch', fontSize: fontSize.note },
});
