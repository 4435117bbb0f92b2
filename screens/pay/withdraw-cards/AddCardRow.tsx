import Plus from 'lucide-react-native/icons/plus';
import { StyleSheet, Text } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { citicApi } from '#/core/api/newpay/citic';
import { CommonWhite, ThemeColor } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { passRealNameGate } from '#/core/navigation/gates';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { ADD_CARD_TITLE, useAddCardPress } from './addCardFlow';

const USER_TYPES_THAT_MAY_ADD: unknown[] = [0, 1];

async function queryUserType(isStillThere: IsStillThere) {
  const user = await call(citicApi.userType);
  if (!user.ok || !isStillThere()) return;
  if (USER_TYPES_THAT_MAY_ADD.includes(user.data?.CiticUserType)) {
    NavigationHelper.pushNextComponent('BindCardChooseWay', ADD_CARD_TITLE);
  } else ToastUtil.showText('因身份变更，暂时只支持PC端绑定新的银行卡');
}

export function AddCardRow() {
  const add = useAddCardPress(async (isStillThere) => {
    if (await passRealNameGate({ isStillThere })) await queryUserType(isStillThere);
  });

  return (
    <Touchable label="添加银行卡" onPress={add} style={[CommonStyle.rowCenter, styles.row]}>
      <Plus size={18} color={ThemeColor} />
      <Text style={CommonStyle.text15ThemeStyle}>添加银行卡</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    height: 56,
    gap: 6,
    marginHorizontal: space.md,
    marginTop: space.md,
    borderRadius: radius.lg,
    backgroundColor: CommonWhite,
  },
});
