import { StyleSheet } from 'react-native';
import { BottomSheet } from '#/components/dialogs/BottomSheet';
import { ChipGrid, OptionChip } from '#/components/form/OptionChip';
import { space } from '#/core/constants/theme';
import type { StateChoice } from './states';

interface OrderChatFilterProps {
  visible: boolean;
  title: string;
  data: readonly StateChoice[];
  selectText: string | undefined;
  cancelClick: () => void;
  sureClick: (text: string) => void;
}

/** The sheet of all order states. */
export function OrderChatFilter({
  visible,
  title,
  data,
  selectText,
  cancelClick,
  sureClick,
}: OrderChatFilterProps) {
  return (
    <BottomSheet visible={visible} title={title} onClose={cancelClick}>
      <ChipGrid gap={10} style={styles.grid}>
        {data.map(({ text }) => (
          <OptionChip key={text} label={text} chosen={text === selectText} onPress={() => sureClick(text)} />
        ))}
      </ChipGrid>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  grid: { paddingHorizontal: space.md, paddingTop: space.xs, paddingBottom: space.xl },
});
