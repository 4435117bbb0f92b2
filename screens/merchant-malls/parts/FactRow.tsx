import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { StyleSheet, Text } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Spinner } from '#/components/lists/Spinner';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonCCCCCC } from '#/core/constants/colors';
import { Row } from './Row';

export interface Fact {
  title: string;
  /** Missing while it has yet to be chosen. */
  value: string | undefined;
  /** Makes the row lead to a choice. */
  onPress?: () => void;
  /** What there is to choose from is still on its way. */
  isBusy?: boolean;
}

/** It wraps, since a route's server stands at its end. */
export function FactRow({ title, value, onPress, isBusy }: Fact) {
  const text = value ?? '请选择';
  const look = value === undefined ? CommonStyle.text14LightStyle : CommonStyle.text14DefaultStyle;
  const row = (
    <Row title={title} style={styles.row}>
      <Text style={[look, styles.value]}>{text}</Text>
      {isBusy && <Spinner />}
      {onPress && !isBusy && <ChevronRight size={16} color={CommonCCCCCC} />}
    </Row>
  );
  if (!onPress) return row;
  return (
    <Touchable label={`${title} ${text}`} feedback="highlight" onPress={onPress}>
      {row}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { height: 'auto', minHeight: 50, paddingVertical: 14 },
  value: { flex: 1, lineHeight: 20 },
});
