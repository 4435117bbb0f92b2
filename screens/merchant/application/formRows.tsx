import type { ReactNode } from 'react';
import { Platform, StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { RowLabel } from '#/components/form/rows/rowParts';
import { rowStyles } from '#/components/form/rows/rowStyles';
import { ClearableField } from '#/components/inputs/ClearableField';
import type { TextFieldProps } from '#/components/inputs/TextField';
import { CommonLightGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { sendOnReturn } from '#/core/platform/keyboard';

export function Row({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={[rowStyles.line, rowStyles.ruled, styles.row]}>
      <RowLabel title={title} isRequired />
      <View style={rowStyles.valueSide}>{children}</View>
    </View>
  );
}

type FieldRowProps = TextFieldProps & { onChangeText: (text: string) => void };

export const FieldRow = (field: FieldRowProps) => (
  <Row title={field.label}>
    <ClearableField {...field} style={styles.field} />
  </Row>
);

/** Grows to a second line, as long names do, but holds no line break. */
export const ShopNameRow = ({ onChangeText, ...field }: FieldRowProps) => (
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
