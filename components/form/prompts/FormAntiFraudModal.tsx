import { useEffect, useState } from 'react';
import { Platform, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Dialog } from '#/components/dialogs/Dialog';
import { DialogButtons } from '#/components/dialogs/DialogButtons';
import { useShowing } from '#/components/form/sheets/useShowing';
import { HtmlView } from '#/components/html/HtmlView';
import { WebPage } from '#/components/layout/WebPage';
import { CommonTitleGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { useCountdown } from '#/core/hooks/useCountdown';
import { completeImageSources } from '#/core/text/html';
import { isFilled } from '#/core/validation/emptiness';

const READING_SECONDS = 10;
const READ = '我已阅读以上消息';

interface FormAntiFraudModalProps {
  /** A whole HTML page. Without one the dialog does not show. */
  content: string | null | undefined;
  visible: boolean;
  onTapLink?: (url: string) => void;
  onHiddeModal?: () => void;
}

/** The warning that a new seller must read: its only button works after ten seconds. */
export function FormAntiFraudModal({ content, onTapLink, ...props }: FormAntiFraudModalProps) {
  const { visible, key, hide } = useShowing(props.visible, props.onHiddeModal);
  if (!isFilled(content)) return null;

  function shouldLoad(url: string) {
    const isContentItself = url.includes('about:blank');
    if (!isContentItself) onTapLink?.(url);
    return isContentItself;
  }

  return (
    <Dialog visible={visible} label="温馨提示" motion="fade">
      <Text role="heading" style={styles.title}>
        温馨提示
      </Text>
      <View style={styles.content}>
        {/* A browser's frame cannot report a tap on a link. */}
        {Platform.OS !== 'web' ? (
          <WebPage
            label="防骗提醒"
            source={{ html: completeImageSources(content) }}
            shouldLoad={shouldLoad}
            spinner="none"
            hidesScrollIndicator
            style={styles.page}
          />
        ) : (
          <ScrollView showsVerticalScrollIndicator={false}>
            <HtmlView html={content} onTapLink={onTapLink} />
          </ScrollView>
        )}
      </View>
      <ReadButton key={key} onPress={hide} />
    </Dialog>
  );
}

function ReadButton({ onPress }: { onPress: () => void }) {
  const [isRead, setRead] = useState(false);
  const { seconds, start: startCountDown } = useCountdown(() => setRead(true));
  useEffect(() => startCountDown(READING_SECONDS), [startCountDown]);

  // The label starts at 9, not 10, so it shows 9 for two seconds.
  const shown = Math.min(seconds || READING_SECONDS, READING_SECONDS - 1);
  return (
    <DialogButtons sure={isRead ? READ : `${READ}（${shown}）`} sureDisabled={!isRead} sureClick={onPress} />
  );
}

const styles = StyleSheet.create({
  title: {
    marginTop: space.xl,
    fontSize: fontSize.title,
    fontWeight: 'bold',
    color: CommonTitleGrayColor,
    textAlign: 'center',
  },
  content: { height: 260, flexShrink: 1, marginHorizontal: space.xl, marginVertical: space.lg },
  page: { flex: 1 },
});
