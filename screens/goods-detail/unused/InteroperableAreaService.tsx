import { StyleSheet, Text } from 'react-native';
import { CommonSubTitleGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { InfoSheet } from './InfoSheet';

interface InteroperableAreaServiceProps {
  isVisibleInteroperable: boolean;
  serverInterList?: string[];
  onCloseInteroperable?: () => void;
}

/** The servers that trade together with the goods' own. */
export function InteroperableAreaService({
  isVisibleInteroperable,
  serverInterList,
  onCloseInteroperable,
}: InteroperableAreaServiceProps) {
  return (
    <InfoSheet
      title="互通区服"
      motion="fade"
      visible={isVisibleInteroperable}
      onClose={onCloseInteroperable}
      contentStyle={styles.grid}
    >
      {serverInterList?.map((name, index) => (
        <Text key={index} numberOfLines={1} style={styles.cell}>
          {name}
        </Text>
      ))}
    </InfoSheet>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '50%', padding: space.sm, fontSize: fontSize.body, color: CommonSubTitleGrayColor },
});
