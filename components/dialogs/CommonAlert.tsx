import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { HtmlView } from '#/components/html/HtmlView';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space } from '#/core/constants/theme';
import { Dialog } from './Dialog';
import { DialogButtons, type DialogButtonsProps } from './DialogButtons';

const MOTION_OF = { none: 'none', fade: 'pop', slide: 'slide' } as const;

export interface CommonAlertProps extends DialogButtonsProps {
  visible?: boolean;
  title?: string;
  subTitle?: string;
  message?: string;
  textAlign?: TextStyle['textAlign'];
  msgHorizontalMargin?: number;
  /** The space above the title. */
  top?: number;
  /** Placed under the message. */
  custom?: ReactNode;
  /** Shown only with one of the two flags below. */
  htmlString?: string;
  /** Shows the HTML at its own height. */
  userHTMLView?: boolean;
  /** Shows the HTML in a box `webViewHeight` high that scrolls. */
  useWebView?: boolean;
  webViewHeight?: number;
  onTapLink?: (address: string) => void;
  animationType?: keyof typeof MOTION_OF;
  /** What the back key does. Without this, the key does nothing, since either button may have consequences. */
  onBack?: () => void;
}

/** The app's confirmation and message dialog. It never hides itself: the caller owns `visible`. */
export function CommonAlert({
  visible = false,
  animationType = 'fade',
  onBack,
  cancel,
  sure,
  cancelClick,
  sureClick,
  ...body
}: CommonAlertProps) {
  return (
    <Dialog
      visible={visible}
      label={body.title?.trim() || '提示'}
      motion={MOTION_OF[animationType]}
      onClose={onBack}
      style={styles.card}
    >
      <AlertBody {...body} />
      <DialogButtons cancel={cancel} sure={sure} cancelClick={cancelClick} sureClick={sureClick} />
    </Dialog>
  );
}

function AlertBody({
  title,
  subTitle,
  message,
  textAlign = 'center',
  msgHorizontalMargin = space.xl,
  top,
  custom,
  htmlString,
  userHTMLView,
  useWebView: isBoxed,
  webViewHeight,
  onTapLink,
}: CommonAlertProps) {
  const titleTop = top || (message && !title?.trim() ? 48 : 28);
  const messageBox = { textAlign, marginHorizontal: msgHorizontalMargin, marginTop: title ? 20 : 28 };
  const paddingBottom = message || custom || userHTMLView ? 20 : 48;
  const html = htmlString ? <HtmlView html={htmlString} onTapLink={onTapLink} /> : null;

  return (
    <ScrollView bounces={false} keyboardShouldPersistTaps="handled" contentContainerStyle={{ paddingBottom }}>
      {title ? (
        <Text role="heading" style={[CommonStyle.text16Style, styles.title, { marginTop: titleTop }]}>
          {title}
        </Text>
      ) : null}
      {subTitle ? <Text style={[CommonStyle.text14DefaultStyle, styles.subTitle]}>{subTitle}</Text> : null}
      {message ? (
        <Text style={[CommonStyle.text13SubTitleStyle, styles.message, messageBox]}>{message}</Text>
      ) : null}
      {custom}
      {html && userHTMLView && <View style={styles.html}>{html}</View>}
      {html && isBoxed && (
        <View style={[styles.htmlBox, { height: webViewHeight || 210 }]}>
          <ScrollView nestedScrollEnabled showsVerticalScrollIndicator={false}>
            {html}
          </ScrollView>
        </View>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  card: { minHeight: 91 },
  title: { marginHorizontal: space.xl, fontWeight: '500', textAlign: 'center' },
  subTitle: { marginTop: space.xs, marginHorizontal: space.xl, textAlign: 'center' },
  message: { lineHeight: 19 },
  html: { marginTop: 10, marginHorizontal: space.xl },
  htmlBox: { marginTop: 18, marginHorizontal: space.xl },
});
