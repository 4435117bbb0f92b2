import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { StyleSheet, Text } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Spinner } from '#/components/lists/Spinner';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonCCCCCC } from '#/core/constants/colors';
import { Row } from './Row';

export interface Fact {
  title: string;
  /** Missing until it has been chosen. */
  value: string | undefined;
  /** If set, a press on the row lets the user choose the value. */
  onPress?: () => void;
  /** The options are still loading. */
  isBusy?: boolean;
}

/** The value wraps: a route ends with its server, which must stay visible. */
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
