import { ScrollView, StyleSheet } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { BottomSheet } from '#/components/dialogs/BottomSheet';
import { LoadState } from '#/components/lists/LoadState';
import { Picture } from '#/components/picture/Picture';
import type { AvatarChoice } from '#/core/api/newuser/profile';
import { space } from '#/core/constants/theme';
import type { LoadStatus } from '#/core/hooks/useLoad';

const AVATAR = 64;

interface UserInfoSetAvatarModalProps {
  visible: boolean;
  dataSource: AvatarChoice[];
  status: LoadStatus;
  onRetry(): void;
  closeClick(): void;
  /** Called with the index of the chosen avatar in `dataSource`. */
  selectComplete(index: number): void;
}

export function UserInfoSetAvatarModal({
  visible,
  dataSource,
  status,
  onRetry,
  closeClick,
  selectComplete,
}: UserInfoSetAvatarModalProps) {
  return (
    <BottomSheet visible={visible} title="请选择头像" height={400} motion="fade" onClose={closeClick}>
      {dataSource.length === 0 && <LoadState status={status} onRetry={onRetry} />}
      <ScrollView contentContainerStyle={styles.grid}>
        {dataSource.map(({ Id, ImgUrl }, index) => (
          <Touchable
            key={Id}
            label={`头像${index + 1}`}
            onPress={() => selectComplete(index)}
            style={styles.cell}
          >
            <Picture uri={ImgUrl} style={styles.avatar} />
          </Touchable>
        ))}
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: space.md, paddingBottom: space.md },
  cell: { width: '25%', alignItems: 'center', paddingVertical: space.sm },
  avatar: { width: AVATAR, height: AVATAR, borderRadius: AVATAR / 2 },
});
