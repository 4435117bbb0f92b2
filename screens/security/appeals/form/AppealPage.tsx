import Info from 'lucide-react-native/icons/info';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { BottomBar } from '#/components/layout/BottomBar';
import { Page } from '#/components/layout/Page';
import { RevealScroll } from '#/components/layout/RevealScroll';
import { ThemeColor } from '#/core/constants/colors';
import { fontSize, space, themeTint } from '#/core/constants/theme';
import { UploadWatch } from '#/core/uploads/uploadWatch';
import type { useAppealForm } from './useAppealForm';

interface AppealPageProps {
  notice: string;
  form: Pick<ReturnType<typeof useAppealForm>, 'isComplete' | 'submit' | 'watchUpload'>;
  /** Called when the button is pressed. By default, sends the form at once. */
  onSubmit?: () => void;
  children: ReactNode;
}

/** The page of every appeal: a notice, the cards of the form, and the button that sends it. */
export function AppealPage({ notice, form, onSubmit = form.submit, children }: AppealPageProps) {
  useHeaderMenu();
  return (
    <Page
      footer={
        <BottomBar>
          <Button
            label="提交"
            disabled={!form.isComplete}
            busy={form.submit.busy}
            onPress={onSubmit}
            style={styles.submit}
          />
        </BottomBar>
      }
    >
      <RevealScroll contentContainerStyle={styles.content}>
        <View style={styles.notice}>
          <Info size={14} color={ThemeColor} style={styles.sign} />
          <Text style={styles.noticeText}>{notice}</Text>
        </View>
        <UploadWatch value={form.watchUpload}>{children}</UploadWatch>
      </RevealScroll>
    </Page>
  );
}

const styles = StyleSheet.create({
  submit: { flex: 1 },
  content: { paddingBottom: space.md },
  notice: {
    flexDirection: 'row',
    gap: 6,
    paddingHorizontal: space.lg,
    paddingVertical: 10,
    backgroundColor: themeTint,
  },
  sign: { marginTop: 2 },
  noticeText: { flex: 1, fontSize: fontSize.caption, lineHeight: 18, color: ThemeColor },
});
