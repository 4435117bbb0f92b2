import { LinearGradient } from 'expo-linear-gradient';
import { useLayoutEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { TabPager } from '#/components/tabs/TabPager';
import { TabStrip } from '#/components/tabs/TabStrip';
import { CurrentRole } from '#/core/api/order/codes';
import { ThemeColor } from '#/core/constants/colors';
import { fontSize, primaryGradient, radius } from '#/core/constants/theme';
import type { ScreenProps } from '#/core/navigation/routes';
import { OrderChatList } from './OrderChatList';

const tabsWith = (asBuyer: number, asSeller: number) => [
  { key: CurrentRole.Buyer, label: '买家订单', badge: asBuyer, badgeMax: Number.POSITIVE_INFINITY },
  { key: CurrentRole.Seller, label: '卖家订单', badge: asSeller, badgeMax: Number.POSITIVE_INFINITY },
];

/** The user's order chats, as a buyer and as a seller. Both lists load at once, since both tabs show a count. */
export function OrderChatListContainer({ navigation }: ScreenProps<'OrderChatListContainer'>) {
  const [role, setRole] = useState(CurrentRole.Buyer);
  const [asBuyer, setAsBuyer] = useState(0);
  const [asSeller, setAsSeller] = useState(0);

  useLayoutEffect(() => {
    navigation.setOptions({
      headerTitle: () => (
        <TabStrip
          tabs={tabsWith(asBuyer, asSeller)}
          value={role}
          onChange={setRole}
          style={styles.strip}
          textStyle={styles.text}
          selectedTextStyle={styles.selected}
          indicator={
            <LinearGradient
              colors={primaryGradient}
              start={{ x: 0, y: 0 }}
              end={{ x: 1, y: 0 }}
              style={styles.bar}
            />
          }
        />
      ),
    });
  }, [navigation, role, asBuyer, asSeller]);

  return (
    <TabPager
      eager
      swipeEnabled={false}
      tabs={tabsWith(asBuyer, asSeller)}
      value={role}
      onChange={setRole}
      renderStrip={() => null}
      renderPage={(side) => (
        <OrderChatList
          roleType={side}
          updateUnreadCount={side === CurrentRole.Buyer ? setAsBuyer : setAsSeller}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({
  strip: { width: 208 },
  text: { fontSize: fontSize.title },
  selected: { fontWeight: 'bold', color: ThemeColor },
  bar: { position: 'absolute', bottom: 3, width: 22, height: 3, borderRadius: radius.pill },
});
