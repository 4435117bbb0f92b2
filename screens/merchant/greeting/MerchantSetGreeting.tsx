import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { PageButton } from '#/components/controls/PageButton';
import { ClearButton } from '#/components/inputs/ClearButton';
import { TextField } from '#/components/inputs/TextField';
import { Card } from '#/components/layout/Card';
import { Page } from '#/components/layout/Page';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { merchantCentreApi } from '#/core/api/merchant/centre';
import { space } from '#/core/constants/theme';
import { appEvents } from '#/core/events/appEvents';
import { useSafeRequest } from '#/core/hooks/useSafeRequest';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { closeScreen } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { call } from '#/core/request/call';
import { hasNoAnswer } from '#/core/request/outcome';

const LONGEST = 100;
const THROTTLE_MS = 1500;

/** Edits the greeting that opens a recycle merchant's chats. */
export function MerchantSetGreeting({ route }: ScreenProps<'MerchantSetGreeting'>) {
  const content = route.params?.content ?? '';
  const [text, setText] = useState(content);
  const isBlank = text.trim() === '';
  const edit = useSafeRequest((MerchantGreetings: string) =>
    call(merchantCentreApi.editGreetings, { MerchantGreetings }),
  );

  const save = useSubmitLock(async () => {
    if (text !== content || edit.mayBeDone) {
      const saved = await edit(text);
      const isSaved = saved.ok && saved.data;
      if (isSaved || hasNoAnswer(saved)) appEvents.emit('merchantManagerCenter');
      if (!isSaved) return;
    }
    closeScreen(route.key);
  });

  const verifyContent = useThrottledPress(() => {
    dismissKeyboard();
    save();
  }, THROTTLE_MS);

  return (
    <Page scroll>
      <Card>
        <View style={CommonStyle.viewRowStart}>
          <TextField
            label="招呼语"
            placeholder="招呼语编辑完成后，会话首次发起时，将自动发送给对方。"
            multiline
            maxLength={LONGEST}
            value={text}
            onChangeText={setText}
            style={styles.input}
          />
          {!isBlank && <ClearButton onPress={() => setText('')} />}
        </View>
        <Text style={[CommonStyle.text12LightStyle, styles.count]}>
          {text.length}/{LONGEST}
        </Text>
      </Card>
      <PageButton label="确定" disabled={isBlank} busy={save.busy} onPress={verifyContent} />
    </Page>
  );
}

const styles = StyleSheet.create({
  input: { flex: 1, height: 120, lineHeight: 21 },
  count: { marginTop: space.xs, textAlign: 'right' },
});
