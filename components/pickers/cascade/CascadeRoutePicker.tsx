import { LoadState } from '#/components/lists/LoadState';
import { useKeyboardManagerOff } from '#/core/platform/keyboardManager';
import type { PickerConfig } from './config';
import { LevelColumn } from './LevelColumn';
import { OptionGrid } from './OptionGrid';
import { PickerSheet } from './PickerSheet';
import { columnOf, gridLevel, type PickerResult, shownOptions } from './selection';
import { type PickerHost, useCascade } from './useCascade';

interface CascadeRoutePickerProps extends PickerHost {
  config: PickerConfig;
  onConfirm: (result: PickerResult) => void;
}

/** The sheet in which a game, its route and its goods types are chosen level by level. */
export function CascadeRoutePicker({ config, onConfirm, ...host }: CascadeRoutePickerProps) {
  const picker = useCascade(config, host, onConfirm);
  const { selection } = picker;
  const column = columnOf(selection);
  const shown = gridLevel(selection);
  useKeyboardManagerOff(picker.isShown && Boolean(config.pausesKeyboardManager));

  return (
    <PickerSheet
      title={config.title}
      visible={picker.isShown}
      height={480}
      onMaskPress={config.ignoresMask ? null : picker.cancel}
      onBack={picker.cancel}
      onReset={picker.startOver}
      onConfirm={picker.confirm}
      levelColumn={
        <LevelColumn
          levels={column}
          curPos={column.findIndex((level) => level.LevelType === selection.current)}
          onPress={picker.chooseLevel}
        />
      }
      search={{
        text: selection.searchText,
        onChange: picker.setSearch,
        offersClear: config.hasClearButton && selection.searchText !== '',
      }}
    >
      {picker.lacksOptions ? (
        <LoadState status="failed" onRetry={picker.startOver} />
      ) : (
        <OptionGrid
          key={shown?.LevelType}
          options={shownOptions(selection)}
          chosenId={shown?.choice?.Id}
          isBusy={picker.isBusy}
          wrapsNames={config.wrapsOptionNames}
          onPress={picker.chooseOption}
        />
      )}
    </PickerSheet>
  );
}
