import type { ReactNode } from 'react';
import { Platform, StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { FormLine } from '#/components/form/rows/FormLine';
import { rowStyles } from '#/components/form/rows/rowStyles';
import { ClearableField, type ClearableFieldProps } from '#/components/inputs/ClearableField';
import { CommonLightGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { sendOnReturn } from '#/core/platform/keyboard';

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

/** Grows to a second line, as long names do, but holds no line break. */
export const ShopNameRow = ({ onChangeText, ...field }: ClearableFieldProps) => (
  <Row title={field.label}>
    <ClearableField
      {...field}
      multiline
      // The return key breaks no line.
      {...sendOnReturn(() => undefined)}
      onChangeText={(text) => onChangeText(text.replace(/\n/g, ''))}
      style={[styles.field, styles.shopName]}
    />
  </Row>
);

interface PageLinkProps {
  title: string;
  /** Nothing can be opened before the address is known. */
  url: string | undefined;
  label?: string;
}

/** Opens a web page above the form, which keeps what has been filled in. */
export function PageLink({ title, url, label = title }: PageLinkProps) {
  return (
    <Touchable
      role="link"
      label={label}
      hitSlop={10}
      disabled={!url}
      onPress={() => NavigationHelper.pushToWebView(title, url ?? '')}
    >
      <Text style={[styles.link, !url && styles.idle]}>{label}</Text>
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
