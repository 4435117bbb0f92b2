import { StyleSheet } from 'react-native';
import { Picture } from '#/components/picture/Picture';
import { type MenuEntry, type MenuGroup, MenuType, menusApi } from '#/core/api/menu/menus';
import { useLoad } from '#/core/hooks/useLoad';
import { CommonURLHandler } from '#/core/links/CommonURLHandler';
import { call } from '#/core/request/call';
import { rowsOf } from '#/screens/home/parts/useCached';
import { Cell, CellGrid, Section } from './Section';

/** The entries that the menu service defines. */
export function useMenuGroups() {
  const menu = useLoad((options) =>
    call(menusApi.list, { type: MenuType.Mine }, { ...options, quiet: true }),
  );
  return rowsOf<MenuGroup>(menu.data) ?? [];
}

export function MenuSections({ groups }: { groups: MenuGroup[] }) {
  return [...groups.entries()].map(([place, group]) => (
    <Section key={place} title={group.Name}>
      <CellGrid>
        {rowsOf<MenuEntry>(group.Children)?.map(({ Name = '', Icon, Url }) => (
          <Cell
            key={`${Name} ${Url}`}
            label={Name}
            icon={<Picture uri={Icon} fit="contain" style={styles.icon} />}
            onPress={() => CommonURLHandler.openURL(Url)}
          />
        ))}
      </CellGrid>
    </Section>
  ));
}

const styles = StyleSheet.create({
  icon: { width: 26, height: 26 },
});
