import type { ReactNode } from 'react';
import { Platform, StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { FormLine } from '#/components/form/rows/FormLine';
import { rowStyles } from '#/components/form/rows/rowStyles';
import { ClearableField, type ClearableFieldProps } from '#/components/inputs/ClearableField';
import { CommonLightGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { sendOnReturn } from '#/core/platform/keyboard';
import type { Application } from './useApplication';

export function Row({ title, children }: { title: string; children: ReactNode }) {
  return (
    <FormLine title={title} isRequired style={[rowStyles.ruled, styles.row]}>
      <View style={rowStyles.valueSide}>{children}</View>
    </FormLine>
  );
}

export const FieldRow = (field: ClearableFieldProps) => (
  <Row title={field.label}>
    <ClearableField {...field} style={styles.field} />
  </Row>
);

/** Grows to a second line for long names, but takes no line breaks. */
export const ShopNameRow = ({ onChangeText, ...field }: ClearableFieldProps) => (
  <Row title={field.label}>
    <ClearableField
      {...field}
      multiline
      // Keeps the return key from adding a line break.
      {...sendOnReturn(() => undefined)}
      onChangeText={(text) => onChangeText(text.replace(/\n/g, ''))}
      style={[styles.field, styles.shopName]}
    />
  </Row>
);

interface PageLinkProps {
  title: string;
  label?: string;
  /** Which of the deposit record's two URLs to open. */
  page: 'DetailUrl' | 'ProtocolUrl';
  application: Pick<Application, 'deposit' | 'findDeposit'>;
}

/** Opens a web page above the form, which keeps what has been filled in. */
export function PageLink({ title, label = title, page, application }: PageLinkProps) {
  const { deposit, findDeposit } = application;
  const isMissing = deposit !== undefined && !deposit?.[page];
  const open = useSubmitLock(async (isStillThere) => {
    const found = await findDeposit();
    const url = found.ok && found.data?.[page];
    if (url && isStillThere()) NavigationHelper.pushToWebView(title, url);
  });

  return (
    <Touchable role="link" label={label} hitSlop={10} disabled={isMissing} onPress={open}>
      <Text style={[styles.link, isMissing && styles.idle]}>{label}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { paddingHorizontal: space.lg },
  field: { textAlign: 'right' },
  shopName: {
    alignSelf: 'center',
    maxHeight: 40,
    lineHeight: 20,
    ...Platform.select({ web: { fieldSizing: 'content' } }),
  },
  link: { fontSize: fontSize.caption, lineHeight: 18, color: ThemeColor },
  idle: { color: CommonLightGrayColor },
});
