import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { InputRow } from '#/components/inputs/InputRow';
import { SendCodeButton } from '#/components/inputs/SendCodeButton';
import { TextField } from '#/components/inputs/TextField';
import { boundCodeApi, SENT_TOO_SOON, SendWay } from '#/core/api/thirdbind/boundCode';
import { fontSize, space } from '#/core/constants/theme';
import { useCountdown } from '#/core/hooks/useCountdown';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { call } from '#/core/request/call';
import { isRecord } from '#/core/text/json';
import { ToastUtil } from '#/core/toast/ToastUtil';
import type { IdentityScene } from './scenes';
import type { IdentityCheck } from './useIdentityCheck';

const WAIT_SECONDS = 60;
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
  const { seconds, running, start } = useCountdown();
  const [wholeWait, setWholeWait] = useState(0);

  function wait(length: number) {
    setWholeWait(length);
    start(length);
  }

  const getCodeAction = useSubmitLock(async () => {
    const sent = await call(boundCodeApi.send, { Purpose, SendWay: SendWay.Phone });
    if (sent.ok) {
      ToastUtil.showText('发送成功');
      wait(WAIT_SECONDS);
    } else if (resumesWait && sent.kind === 'refusal' && sent.code === SENT_TOO_SOON) {
      const data = sent.envelope.StatusData?.ResultData;
      wait((isRecord(data) && Number(data.ResidueTime)) || 0);
    }
  });

  // The count shows from its first tick.
  const label = running && seconds < wholeWait ? `${seconds}s后重新获取` : sendText;
  return <SendCodeButton label={label} disabled={running || getCodeAction.busy} onPress={getCodeAction} />;
}

const styles = StyleSheet.create({
  // The narrowest phones have just room for the label, the placeholder and the button.
  row: { paddingRight: space.md },
  input: { flex: 1, alignSelf: 'stretch', fontSize: fontSize.note },
});
