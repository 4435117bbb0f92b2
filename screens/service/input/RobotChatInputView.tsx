import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChatEmojiPanel } from '#/components/chat/ChatEmojiPanel';
import { Button } from '#/components/controls/Button';
import { TextField } from '#/components/inputs/TextField';
import { CommonBackGroundColor, CommonPlateGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { useDraft } from '#/core/hooks/useDraft';
import { dismissKeyboard, keepFieldFocus, sendOnReturn } from '#/core/platform/keyboard';
import { useKeyboardManagerOff } from '#/core/platform/keyboardManager';
import { Helper } from '#/core/validation/emptiness';
import { SessionEnd } from './SessionEnd';
import { ToolRow, type ToolRowProps } from './ToolRow';

interface RobotChatInputViewProps extends Omit<ToolRowProps, 'toggleEmoji'> {
  /** Replaces the text in the box whenever it changes. */
  defaultValue: string;
  /** The conversation has ended. */
  isEnd: boolean;
  backgroundColor?: string;
  /** Gets the text as it was typed. */
  send: (text: string) => void;
  /** Told of every change that the user makes to the text. */
  smartTipClick: (text: string) => void;
  startNewSession: () => void;
}

/** The input bar of the customer-service chat. It sends nothing itself. */
export function RobotChatInputView({
  defaultValue,
  isEnd,
  backgroundColor = CommonBackGroundColor,
  send,
  smartTipClick,
  startNewSession,
  ...tools
}: RobotChatInputViewProps) {
  const [text, setText] = useDraft(defaultValue);
  const [hasPanel, setPanel] = useState(false);
  const isBlank = Helper.isEmpty(text);
  useKeyboardManagerOff(true);

  function write(next: string) {
    setText(next);
    smartTipClick(next);
  }

  function submit() {
    if (isBlank) return;
    setText('');
    send(text);
  }

  function toggleEmoji() {
    if (!hasPanel) dismissKeyboard();
    setPanel(!hasPanel);
  }

  function pickEmoji(token: string) {
    write(text + token);
    setPanel(false);
  }

  return (
    <View style={{ backgroundColor }}>
      <ChatEmojiPanel showEmoji={hasPanel} numberOfLine={10} selectEmojiCallBack={pickEmoji} />
      {isEnd ? (
        <SessionEnd startNewSession={startNewSession} />
      ) : (
        <>
          <ToolRow {...tools} toggleEmoji={toggleEmoji} />
          <View style={styles.box}>
            <TextField
              label="消息"
              placeholder="请输入"
              multiline
              value={text}
              onChangeText={write}
              onFocus={() => setPanel(false)}
              {...sendOnReturn(submit)}
              returnKeyType="send"
              style={styles.field}
            />
            <View {...keepFieldFocus} style={styles.send}>
              <Button
                label="发送"
                variant="solid"
                size="small"
                disabled={text === ''}
                onPress={submit}
                style={[styles.button, isBlank && styles.idle]}
                textStyle={styles.buttonText}
              />
            </View>
          </View>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    height: 96,
    paddingVertical: 10,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: CommonPlateGrayColor,
  },
  // Leaves the button its corner, which a long text would otherwise run under.
  field: { flex: 1, paddingLeft: space.lg, paddingRight: 80, fontSize: fontSize.body },
  send: { position: 'absolute', right: 10, bottom: 10 },
  button: { width: 60, paddingHorizontal: 0, borderRadius: 4 },
  idle: { opacity: 0.3 },
  buttonText: { fontSize: fontSize.note },
});
