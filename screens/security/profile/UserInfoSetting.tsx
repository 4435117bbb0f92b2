import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { LinkRow } from '#/components/layout/LinkRow';
import { Page } from '#/components/layout/Page';
import { RuledCard } from '#/components/layout/RuledCard';
import { Picture } from '#/components/picture/Picture';
import { DefaultAvatar } from '#/components/user/DefaultAvatar';
import { accountApi } from '#/core/api/login/account';
import { profileApi } from '#/core/api/newuser/profile';
import { UserInfoChanged } from '#/core/constants/events';
import { space } from '#/core/constants/theme';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useLoad } from '#/core/hooks/useLoad';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { pushTitled } from '#/core/navigation/navigate';
import type { RootStackParams } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { loadAccount } from '#/core/session/loadAccount';
import { announceChange } from '#/screens/security/parts/announceChange';
import { UserInfoSetAvatarModal } from './UserInfoSetAvatarModal';

const AVATAR = 40;

type Field = RootStackParams['UserBaseInfoSetting']['type'];

/** How other users see the user, and how they are reached about a trade. */
export function UserInfoSetting() {
  const account = useLoad(loadAccount);
  const base = useLoad((options) => call(profileApi.baseInfo, undefined, options));
  const renaming = useLoad((options) => call(accountApi.mayRename, undefined, options));
  const avatars = useLoad((options) => call(profileApi.avatars, undefined, options));
  const [isChoosing, setChoosing] = useState(false);

  useAppEvent(UserInfoChanged, () => {
    account.reload();
    base.reload();
  });

  const changeAvatar = useSubmitLock(async (_, index: number) => {
    setChoosing(false);
    const chosen = avatars.data?.[index];
    if (!chosen) return;
    const changed = await call(profileApi.changeAvatar, { Id: chosen.Id });
    if (changed.ok) base.setData((now) => ({ ...now, Avatar: chosen.ImgUrl }));
    announceChange(changed);
  });

  const edit = useSubmitLock((_, title: string, type: Field, content: string | undefined) =>
    pushTitled('UserBaseInfoSetting', title, { type, content: content || undefined }),
  );
  const editPhone = useSubmitLock((_, phone: string | undefined) =>
    pushTitled('UserInfoPhoneSetting', '设置常用联系手机', { phone }),
  );

  const { Avatar, Nickname, PhoneNum } = base.data ?? {};
  const UserName = account.data?.UserName;
  const unset = base.status === 'ready' ? '未设置' : '';

  return (
    <Page scroll>
      <RuledCard inset={space.md}>
        <LinkRow
          title="头像"
          trailing={<Picture uri={Avatar} fallback={<DefaultAvatar size={AVATAR} />} style={styles.avatar} />}
          onPress={() => setChoosing(true)}
          style={styles.avatarRow}
        />
        <LinkRow
          title="用户名"
          value={UserName}
          valueLines={2}
          onPress={renaming.data?.IsCan ? () => edit('设置用户名', 'SetUserName', UserName) : undefined}
        />
        <LinkRow
          title="昵称"
          value={Nickname || unset}
          valueLines={2}
          onPress={() => edit('设置昵称', 'SetNickName', Nickname)}
        />
        <LinkRow
          title="常用联系手机"
          value={PhoneNum || unset}
          valueLines={2}
          onPress={() => editPhone(PhoneNum)}
        />
      </RuledCard>
      <UserInfoSetAvatarModal
        visible={isChoosing}
        dataSource={avatars.data ?? []}
        status={avatars.status}
        onRetry={avatars.reload}
        closeClick={() => setChoosing(false)}
        selectComplete={changeAvatar}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  avatarRow: { minHeight: 64 },
  avatar: { width: AVATAR, height: AVATAR, borderRadius: AVATAR / 2 },
});
