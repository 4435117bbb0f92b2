import { StyleSheet, Text } from 'react-native';
import { Button } from '#/components/controls/Button';
import { Checkbox } from '#/components/controls/Checkbox';
import { useHeaderAction } from '#/components/header/useHeaderAction';
import { BottomBar } from '#/components/layout/BottomBar';
import { Page } from '#/components/layout/Page';
import { SheetUnderHeader } from '#/components/layout/SheetUnderHeader';
import { PagedList } from '#/components/lists/PagedList';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonWhite } from '#/core/constants/colors';
import { fontSize } from '#/core/constants/theme';
import { MyCollectionItem } from './MyCollectionItem';
import { useMyCollection } from './useMyCollection';

export function MyCollection() {
  const { list, ticked, isAllSelected, isAnySelected, deleteList, toggle, toggleAll, toggleManaging } =
    useMyCollection();

  const isEmpty = list.status !== 'loading' && list.rows.length === 0;
  const action = ticked ? '完成' : '管理';
  useHeaderAction(isEmpty ? undefined : action, toggleManaging, styles.action);

  const manageBar = ticked && !isEmpty && (
    <BottomBar style={styles.bar}>
      <Checkbox label="全选" checked={isAllSelected} size={19} onChange={toggleAll}>
        <Text style={CommonStyle.text14DefaultStyle}>全选</Text>
      </Checkbox>
      <Button
        label="取消收藏"
        size="medium"
        disabled={!isAnySelected}
        busy={deleteList.busy}
        onPress={deleteList}
      />
    </BottomBar>
  );

  return (
    <Page background={CommonWhite} footer={manageBar}>
      <SheetUnderHeader>
        <PagedList
          list={list}
          extraData={ticked}
          safeBottom={!ticked}
          renderItem={({ item }) => (
            <MyCollectionItem item={item} isTicked={ticked?.includes(item.ShopNumber)} onToggle={toggle} />
          )}
        />
      </SheetUnderHeader>
    </Page>
  );
}

const styles = StyleSheet.create({
  action: { fontSize: fontSize.label, fontWeight: 'normal', color: CommonWhite },
  bar: { justifyContent: 'space-between' },
});
