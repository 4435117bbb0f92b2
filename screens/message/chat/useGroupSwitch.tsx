import { useNavigation } from '@react-navigation/native';
import { useEffect, useLayoutEffect } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CountBadge } from '#/components/layout/CountBadge';
import { CurrentRole } from '#/core/api/order/codes';
import { ThemeColor } from '#/core/constants/colors';
import { fontSize, radius, themeTint } from '#/core/constants/theme';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import type { Chat } from './useChat';

interface GroupSwitch {
  params: { isBuyerSeller?: boolean; roleType: CurrentRole };
  chat: Chat;
  shown: boolean;
  /** Emitted when something may have been read in the other group. */
  unreadEvent: 'orderServiceChatUnReadNum' | 'AfterOrderChatUnReadNum';
  /**
   * Opens the other chat. If that chat is directly below, goes back to it: there are never more than two such screens.
   */
  onPress: () => void;
}

/**
 * Adds the header button that leads from one chat of an order or case to the other, with the number of unread messages
 * there.
 */
export function useGroupSwitch({ params, chat, shown, unreadEvent, onPress }: GroupSwitch) {
  const { isBuyerSeller = false, roleType } = params;
  const { otherUnread: unread, getMsgUnread } = chat;
  const navigation = useNavigation();
  const press = useStableCallback(onPress);
  const toPartner = roleType === CurrentRole.Buyer ? '联系卖家' : '联系买家';
  const label = isBuyerSeller ? '联系客服' : toPartner;

  useLayoutEffect(() => {
    const headerRight = () => (
      <Touchable label={label} hitSlop={8} onPress={press} style={styles.button}>
        <Text style={styles.text}>{label}</Text>
        <CountBadge count={unread} max={99} style={styles.badge} />
      </Touchable>
    );
    navigation.setOptions({ headerRight: shown ? headerRight : undefined });
  }, [navigation, shown, label, unread, press]);

  useAppEvent(unreadEvent, getMsgUnread);
  useEffect(
    () => (isBuyerSeller ? navigation.addListener('blur', () => getMsgUnread()) : undefined),
    [navigation, isBuyerSeller, getMsgUnread],
  );
}

const styles = StyleSheet.create({
  button: {
    justifyContent: 'center',
    height: 28,
    paddingHorizontal: 10,
    borderRadius: radius.pill,
    backgroundColor: themeTint,
  },
  text: { fontSize: fontSize.note, fontWeight: '500', color: ThemeColor },
  badge: { position: 'absolute', top: -6, right: -6 },
});
