import { StyleSheet } from 'react-native';
import { LevelColumn } from '#/components/pickers/cascade/LevelColumn';
import { OptionGrid } from '#/components/pickers/cascade/OptionGrid';
import { PickerSheet } from '#/components/pickers/cascade/PickerSheet';
import { LevelType } from '#/core/api/game/routes';
import { shownOptions } from './moves';
import { type FeePickerHost, useFeePicker } from './useFeePicker';

/** The sheet that asks, level by level, for what a fee depends on. */
export function FeeCalcuGameRoute(host: FeePickerHost) {
  const picker = useFeePicker(host);
  const { levels, choices, current, wanted } = picker;
  const marked = wanted?.kind === 'options' && wanted.isOpened ? wanted.level : current;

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
          levels={levels.map(({ RouteName, LevelType: type }) => ({
            RouteName,
            choice: choices[type],
            isHidden: type === LevelType.ChildGoodsType && picker.isChildless,
          }))}
          curPos={levels.findIndex((level) => level.LevelType === marked)}
          // While a game's route is on its way, nobody knows which level comes next.
          opensNext={wanted?.kind !== 'route'}
          onPress={(position) => {
            const level = levels[position];
            if (level) picker.openLevel(level.LevelType);
          }}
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
        key={current}
        options={shownOptions(picker)}
        chosenId={picker.highlighted}
        isBusy={picker.isBusy}
        onPress={picker.chooseOption}
      />
    </PickerSheet>
  );
}

const styles = StyleSheet.create({ button: { flex: 1 } });
