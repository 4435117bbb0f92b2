import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Picture } from '#/components/picture/Picture';
import { type MenuEntry, type MenuGroup, MenuType, menusApi } from '#/core/api/menu/menus';
import { CommonURLHandler } from '#/core/links/CommonURLHandler';
import { useUntilAnswered } from '#/core/navigation/useUntilAnswered';
import { call } from '#/core/request/call';
import { dataOrNull } from '#/core/request/outcome';
import { rowsOf } from '#/screens/home/parts/useCached';
import { Cell, CellGrid, Section } from './Section';

/** The entries that the menu service defines, asked for until it has answered once. */
export function useMenuGroups() {
  const [groups, setGroups] = useState<MenuGroup[]>([]);
  useUntilAnswered(async (options) => {
    const answer = await call(menusApi.list, { type: MenuType.Mine }, options);
    setGroups(rowsOf<MenuGroup>(dataOrNull(answer)) ?? []);
    return answer.ok;
  });
  return groups;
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
