import { useNavigation } from '@react-navigation/native';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import Search from 'lucide-react-native/icons/search';
import { useLayoutEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { IconButton } from '#/components/controls/IconButton';
import { Touchable } from '#/components/controls/Touchable';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonF7F8FC, CommonTitleGrayColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { goBack } from '#/core/navigation/navigate';
import { CommonMenus } from './CommonMenus';
import { CommonMoreRightButton } from './CommonMoreRightButton';
import { GoodsTypeSelectDialog, type OrderDealTypeFilter } from './GoodsTypeSelectDialog';

interface FilterHeaderProps {
  title: string;
  filters: readonly OrderDealTypeFilter[];
  chosen: string;
  onChoose: (id: string) => void;
  onSearch: () => void;
  /** The header's colour while the drop-down is open. */
  openBackground?: string;
}

/** Gives its screen a header with search and more buttons, and a title that opens the deal-type filters. */
export function FilterHeader({
  title,
  filters,
  chosen,
  onChoose,
  onSearch,
  openBackground = CommonF7F8FC,
}: FilterHeaderProps) {
  const navigation = useNavigation();
  const [open, setOpen] = useState<'filters' | 'menu'>();
  const isFiltering = open === 'filters';
  const close = () => setOpen(undefined);
  const search = useStableCallback(() => {
    close();
    onSearch();
  });

  useLayoutEffect(() => {
    const Arrow = isFiltering ? ChevronUp : ChevronDown;
    navigation.setOptions({
      headerStyle: { backgroundColor: isFiltering ? openBackground : CommonF7F8FC },
      headerTitle: () => (
        <Touchable
          label={title}
          aria-expanded={isFiltering}
          onPress={() => setOpen('filters')}
          style={[CommonStyle.viewRow, styles.titleRow]}
        >
          <Text numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          <Arrow size={16} color={CommonTitleGrayColor} />
        </Touchable>
      ),
      headerRight: () => (
        <View style={[CommonStyle.viewRow, styles.buttons]}>
          <IconButton label="搜索" icon={Search} size={20} onPress={search} />
          <CommonMoreRightButton showMenus={() => setOpen('menu')} />
        </View>
      ),
    });
  }, [navigation, title, isFiltering, openBackground, search]);

  return (
    <>
      <GoodsTypeSelectDialog
        visible={isFiltering}
        data={filters}
        defSelect={chosen}
        sureClick={(id) => {
          close();
          onChoose(id);
        }}
        backClick={() => {
          close();
          goBack();
        }}
        searchClick={search}
        moreClick={() => setOpen('menu')}
        titleClick={close}
      />
      <CommonMenus visible={open === 'menu'} closeClick={close} />
    </>
  );
}

const styles = StyleSheet.create({
  // On narrow phones the longest titles reach into the blank edge of the search button.
  titleRow: { height: 44, gap: space.xxs, marginHorizontal: -space.md },
  title: { fontSize: 17, fontWeight: 'bold', color: CommonTitleGrayColor },
  buttons: { marginRight: -10 },
});
