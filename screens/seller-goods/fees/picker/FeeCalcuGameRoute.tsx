import { StyleSheet } from 'react-native';
import { LevelColumn } from '#/components/pickers/cascade/LevelColumn';
import { OptionGrid } from '#/components/pickers/cascade/OptionGrid';
import { PickerSheet } from '#/components/pickers/cascade/PickerSheet';
import { shownOptions } from './moves';
import { type FeePickerHost, useFeePicker } from './useFeePicker';

/** The sheet that asks, level by level, for what a fee depends on. */
export function FeeCalcuGameRoute(host: FeePickerHost) {
  const picker = useFeePicker(host);
  const { position, wanted } = picker;
  const isOpening = wanted?.kind === 'options' && wanted.isOpened;

  return (
    <PickerSheet
      title="选择查询条件"
      visible={host.visible}
      height={468}
      motion="fade"
      onClose={picker.leave}
      onMaskPress={null}
      onBack={picker.leave}
      onReset={picker.reset}
      onConfirm={picker.confirm}
      levelColumn={
        <LevelColumn
          levels={picker.levels}
          curPos={isOpening ? wanted.position : position}
          // While a game's route is on its way, nobody knows which level comes next.
          opensNext={wanted?.kind !== 'route'}
          onPress={picker.openLevel}
        />
      }
      search={{
        text: picker.searchText,
        onChange: picker.search,
        onClear: picker.clearSearch,
        offersClear: picker.searchText !== '',
      }}
      buttonStyle={styles.button}
    >
      <OptionGrid
        key={position}
        options={shownOptions(picker)}
        chosenId={picker.highlighted}
        isBusy={picker.isBusy}
        onPress={picker.chooseOption}
      />
    </PickerSheet>
  );
}

const styles = StyleSheet.create({ button: { flex: 1 } });
