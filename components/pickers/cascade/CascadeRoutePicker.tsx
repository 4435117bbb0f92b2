import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { IconButton } from '#/components/controls/IconButton';
import { BottomSheet } from '#/components/dialogs/BottomSheet';
import { SearchPill } from '#/components/inputs/SearchPill';
import { CommonEEEEEE, CommonTitleGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { useKeyboardManagerOff } from '#/core/platform/keyboardManager';
import type { PickerConfig } from './config';
import { LevelColumn } from './LevelColumn';
import { OptionGrid } from './OptionGrid';
import { gridPosition, type PickerResult, shownOptions } from './selection';
import { type PickerHost, useCascade } from './useCascade';

interface CascadeRoutePickerProps extends PickerHost {
  config: PickerConfig;
  onConfirm: (result: PickerResult) => void;
}

/** The sheet in which a game, its route and its goods types are chosen level by level. */
export function CascadeRoutePicker({ config, onConfirm, ...host }: CascadeRoutePickerProps) {
  const picker = useCascade(config, host, onConfirm);
  const { selection } = picker;
  const position = gridPosition(selection);
  useKeyboardManagerOff(picker.isShown && Boolean(config.pausesKeyboardManager));

  return (
    <BottomSheet
      label={config.title}
      visible={picker.isShown}
      height={480}
      onMaskPress={config.ignoresMask ? null : picker.cancel}
    >
      <View style={styles.header}>
        <IconButton label="返回" icon={ChevronLeft} onPress={picker.cancel} />
        <Text role="heading" numberOfLines={1} style={styles.title}>
          {config.title}
        </Text>
      </View>

      <View style={styles.body}>
        <LevelColumn levels={selection.levels} curPos={selection.curPos} onPress={picker.chooseLevel} />
        <View style={styles.options}>
          <SearchPill
            text={selection.searchText}
            onChange={picker.setSearch}
            placeholder="请输入搜索内容"
            offersClear={config.hasClearButton && selection.searchText !== ''}
            style={styles.search}
          />
          <OptionGrid
            key={position}
            options={shownOptions(selection)}
            chosenId={selection.levels[position]?.choice?.Id}
            isBusy={picker.isBusy}
            wrapsNames={config.wrapsOptionNames}
            onPress={picker.chooseOption}
          />
        </View>
      </View>

      <View style={styles.footer}>
        <Button label="重置" variant="outline" onPress={picker.startOver} style={styles.button} />
        <Button label="确定" onPress={picker.confirm} style={styles.button} />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  header: {
    height: 60,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: space.xs,
    // As wide as the arrow and its margin, which keeps the title in the middle.
    paddingRight: 48,
  },
  title: {
    flex: 1,
    textAlign: 'center',
    fontSize: fontSize.title,
    fontWeight: '600',
    color: CommonTitleGrayColor,
  },
  body: {
    flex: 1,
    flexDirection: 'row',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: CommonEEEEEE,
  },
  search: { marginTop: space.md },
  options: { flex: 1 },
  footer: {
    height: 60,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.md,
    paddingHorizontal: space.lg,
  },
  button: { width: 160, height: 38, flexShrink: 1 },
});
