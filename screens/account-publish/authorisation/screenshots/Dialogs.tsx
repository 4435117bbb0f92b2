import { View } from 'react-native';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { FilledField } from '#/components/inputs/FilledField';
import { space } from '#/core/constants/theme';
import type { useScreenshotAuth } from './useScreenshotAuth';

/** The dialogs that can open above the sheet. */
export function Dialogs({ auth }: { auth: ReturnType<typeof useScreenshotAuth> }) {
  const { attempt, type, sendCode, cancelCode, askToStop, restart, close } = auth;
  const codeField = (
    <View style={{ marginTop: space.lg, marginHorizontal: space.xl }}>
      <FilledField
        label="验证码"
        placeholder="请输入验证码"
        value={attempt?.code ?? ''}
        onChangeText={type}
        keyboardType="number-pad"
        autoComplete="one-time-code"
        digits="number"
        maxLength={6}
      />
    </View>
  );

  return (
    <>
      <CommonAlert
        visible={attempt?.isStopping}
        message="终止授权后您需要重新发布商品，您确定要终止授权吗？"
        cancel="取消"
        cancelClick={() => askToStop(false)}
        sureClick={close}
        onBack={() => askToStop(false)}
      />
      <CommonAlert
        visible={attempt?.stage === 'code'}
        title="验证码"
        custom={codeField}
        cancel="取消"
        cancelClick={cancelCode}
        sureClick={sendCode}
      />
      <CommonAlert
        visible={attempt?.stage === 'codeLate'}
        message="验证码输入超时，授权已终止。您可以重新发布"
        cancel="取消"
        sure="重新发布"
        cancelClick={close}
        sureClick={restart}
      />
    </>
  );
}
