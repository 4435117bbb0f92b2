import Headset from 'lucide-react-native/icons/headset';
import KeyboardIcon from 'lucide-react-native/icons/keyboard';
import Smile from 'lucide-react-native/icons/smile';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, Text, type TextInput, View } from 'react-native';
import { ChatEmojiPanel } from '#/components/chat/ChatEmojiPanel';
import { useChatText } from '#/components/chat/useChatText';
import { Button } from '#/components/controls/Button';
import { IconButton } from '#/components/controls/IconButton';
import { Touchable } from '#/components/controls/Touchable';
import {
  CommonPlateGrayColor,
  CommonSubTitleGrayColor,
  CommonTitleGrayColor,
  ThemeColor,
} from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import type { PickedMedia } from '#/core/media/pickedMedia';
import { keepFieldFocus } from '#/core/platform/keyboard';
import { useKeyboardManagerOff } from '#/core/platform/keyboardManager';
import { Helper } from '#/core/validation/emptiness';
import { MediaButton } from './MediaButton';
import { MentionField } from './MentionField';
import { editText, type MentionEntry, toWireText, withMention } from './mentions';

interface OrderChatInputProps {
  /** The chat whose text the field holds. */
  groupId: string;
  /** False hides the bar, but keeps its text. */
  visiable: boolean;
  /** While true, a text that the user sends waits in the field. It is sent once this is false. */
  isConnecting?: boolean;
  canChooseImage?: boolean;
  mentionList?: readonly MentionEntry[];
  /**
   * Returns false if the text can't be sent now. The text then stays in the field. If sending fails later, the text
   * returns to the field.
   */
  send: (text: string) => Promise<boolean> | false;
  selectMedia?: (picking: Promise<PickedMedia[]>) => void;
  /** Called at each press of the emoji button, with whether the panel was open before. */
  showEmoji?: (wasShown: boolean) => void;
}

/** The input bar of every IM chat. It knows nothing of the hub. */
export function OrderChatInput({
  groupId,
  visiable,
  isConnecting = false,
  canChooseImage = false,
  mentionList = [],
  send,
  selectMedia,
  showEmoji,
}: OrderChatInputProps) {
  const field = useRef<TextInput>(null);
  const { text, write: setText, handOver } = useChatText(groupId);
  const [hasPanel, setPanel] = useState(false);
  const [hasPopup, setPopup] = useState(false);
  const [isWaiting, setWaiting] = useState(false);
  const isEmpty = Helper.isEmpty(text);
  useKeyboardManagerOff(visiable);

  function write(next: string) {
    setText(next);
    setWaiting(false);
    setPopup(next.endsWith('@'));
  }

  function mention(entry: MentionEntry) {
    write(withMention(text, entry));
    field.current?.focus();
  }

  function submit() {
    if (isEmpty || !visiable) return;
    if (isConnecting) return setWaiting(true);
    const sending = send(toWireText(text, mentionList));
    if (!sending) return;
    setPopup(false);
    void handOver(text, sending);
  }

  const stopWaiting = useEffectEvent(() => {
    setWaiting(false);
    submit();
  });
  useEffect(() => {
    if (isWaiting && !isConnecting) stopWaiting();
  }, [isWaiting, isConnecting]);

  const hidePopup = () => setPopup(false);

  function togglePanel() {
    showEmoji?.(hasPanel);
    if (hasPanel) field.current?.focus();
    else field.current?.blur();
    setPanel(!hasPanel);
  }

  if (!visiable) return null;
  return (
    <View>
      {hasPopup &&
        mentionList.map((entry) => (
          <Touchable
            key={entry.type}
            label={`接手${entry.name}`}
            feedback="highlight"
            onPress={() => mention(entry)}
            style={styles.candidate}
          >
            <Headset size={20} color={ThemeColor} />
            <Text style={styles.candidateName}>接手{entry.name}</Text>
          </Touchable>
        ))}
      <View style={[styles.bar, !canChooseImage && styles.withoutMedia]}>
        {canChooseImage && <MediaButton selectMedia={selectMedia} />}
        <MentionField
          ref={field}
          label="消息"
          placeholder="请输入"
          value={text}
          onChangeText={(typed) => write(editText(text, typed, mentionList))}
          onFocus={() => setPanel(false)}
          onPressIn={hidePopup}
          // A browser's field knows no `onPressIn`.
          onPointerDown={hidePopup}
          onSubmitEditing={submit}
          returnKeyType="send"
          // The newer `submitBehavior` is unknown to the web build.
          blurOnSubmit={false}
        />
        <IconButton
          label={hasPanel ? '键盘' : '表情'}
          icon={hasPanel ? KeyboardIcon : Smile}
          size={24}
          color={CommonSubTitleGrayColor}
          onPress={togglePanel}
        />
        <View {...keepFieldFocus}>
          <Button
            label="发送"
            size="medium"
            disabled={isEmpty}
            busy={isWaiting}
            onPress={submit}
            style={isEmpty && styles.idle}
          />
        </View>
      </View>
      <ChatEmojiPanel showEmoji={hasPanel} selectEmojiCallBack={(token) => write(text + token)} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 54,
    paddingLeft: space.xs,
    paddingRight: space.md,
  },
  withoutMedia: { paddingLeft: space.md },
  idle: { opacity: 0.5 },
  candidate: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    height: 44,
    paddingHorizontal: space.lg,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: CommonPlateGrayColor,
  },
  candidateName: { fontSize: fontSize.body, color: CommonTitleGrayColor },
});
