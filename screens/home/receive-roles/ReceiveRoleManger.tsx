import Trash2 from 'lucide-react-native/icons/trash-2';
import { StyleSheet, Text, View } from 'react-native';
import { IconButton } from '#/components/controls/IconButton';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { Page } from '#/components/layout/Page';
import { PagedList } from '#/components/lists/PagedList';
import { Picture } from '#/components/picture/Picture';
import { receiveRolesApi } from '#/core/api/order/receiveRoles';
import { CommonLightGrayColor, CommonTitleGrayColor, CommonWhite } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { keeping } from '#/core/hooks/pages';
import { usePagedList } from '#/core/hooks/usePagedList';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { onFirstTap } from '#/core/platform/gestures/doubleTap';
import { call } from '#/core/request/call';
import { hasNoAnswer } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { loadRoles, type RoleRow } from './loadRoles';

export function ReceiveRoleManger() {
  useHeaderMenu();
  const list = usePagedList<RoleRow>({
    load: loadRoles,
    keyOf: ({ Id }) => Id,
    recall: keeping('GameTitle', 'Icon', 'GameQuFuName'),
  });

  const remove = useSubmitLock(async (_, { Id }: RoleRow) => {
    const removed = await call(receiveRolesApi.remove, { Ids: Id });
    // Reload only without an answer: after a refusal, a long list keeps its place.
    if (hasNoAnswer(removed)) return list.reload();
    if (!removed.ok) return;
    ToastUtil.showText('收货角色已删除！');
    list.drop((row) => row.Id === Id);
  });

  return (
    <Page>
      <PagedList
        list={list}
        renderItem={({ item }) => <RoleCard role={item} onDelete={onFirstTap(() => remove(item))} />}
      />
    </Page>
  );
}

function RoleCard({ role, onDelete }: { role: RoleRow; onDelete(): void }) {
  const { RoleName = '', Icon, GameTitle, GameQuFuName } = role;

  return (
    <View style={styles.card}>
      <Picture uri={Icon} style={styles.icon} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {RoleName}
        </Text>
        {GameTitle ? (
          <Text numberOfLines={2} style={styles.route}>
            {GameQuFuName ? `${GameTitle}/${GameQuFuName}` : GameTitle}
          </Text>
        ) : null}
      </View>
      <IconButton
        label={`删除${RoleName}`}
        icon={Trash2}
        size={18}
        color={CommonLightGrayColor}
        onPress={onDelete}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 10,
    marginHorizontal: space.md,
    padding: space.md,
    paddingRight: space.xs,
    borderRadius: radius.lg,
    backgroundColor: CommonWhite,
  },
  icon: { width: 48, height: 48, borderRadius: radius.lg },
  texts: { flex: 1, gap: space.xs, marginLeft: space.md },
  name: { fontSize: fontSize.label, fontWeight: '600', color: CommonTitleGrayColor },
  route: { fontSize: fontSize.caption, color: CommonLightGrayColor },
});
