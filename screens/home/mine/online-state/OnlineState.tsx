import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Switch } from '#/components/controls/Switch';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { useDecision } from '#/components/dialogs/useDecision';
import { ONLINE_CHANGE_REFUSED, OnlineStateChange, sellerApi } from '#/core/api/goods/seller';
import { CommonBoderGrayColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { call } from '#/core/request/call';
import { sellerRow } from '#/screens/home/mine/sellerRow';
import type { useOnlineState } from './useOnlineState';

interface OnlineStateProps {
  isLogin: boolean;
  online: ReturnType<typeof useOnlineState>;
}

const OFFLINE = '切换为离线状态后，您发布的商品无法被购买，切换到“在线”后恢复。';

/** Lets a seller take all their goods off the market, and put them back. */
export function OnlineState({ isLogin, online }: OnlineStateProps) {
  const { sellerOnline } = online;
  const decide = useDecision();
  const [notice, setNotice] = useState<string>();
  const closeNotice = () => setNotice(undefined);

  const change = useSubmitLock(async (_, isOnline: boolean) => {
    if (!isOnline && !(await decide({ title: OFFLINE }))) return;
    const State = isOnline ? OnlineStateChange.Online : OnlineStateChange.Invisible;
    const answer = await call(sellerApi.changeOnlineState, { State }, { quiet: [ONLINE_CHANGE_REFUSED] });
    if (answer.ok) return online.set(isOnline);
    if (answer.kind === 'refusal' && answer.code === ONLINE_CHANGE_REFUSED) setNotice(answer.message);
    await online.load();
  });

  if (!isLogin) return null;
  return (
    <View style={sellerRow.row}>
      <Text style={sellerRow.label}>卖家在线状态</Text>
      <Text style={sellerRow.note}>
        {sellerOnline !== undefined && (sellerOnline ? '您的商品出售中' : '您的商品无法被购买')}
      </Text>
      <Switch
        label="卖家在线状态"
        value={sellerOnline === true}
        onValueChange={change}
        style={[styles.switch, !sellerOnline && styles.off]}
      />
      <CommonAlert
        visible={notice !== undefined}
        title="温馨提示"
        message={notice}
        top={28}
        sure="确定"
        sureClick={closeNotice}
        onBack={closeNotice}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  switch: { marginLeft: space.xs },
  off: { backgroundColor: CommonBoderGrayColor },
});
