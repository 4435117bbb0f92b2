import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';
import { Page } from '#/components/layout/Page';
import { EmptyState } from '#/components/lists/EmptyState';
import { OrderChatEnd } from '#/screens/message/chat/OrderChatEnd';

/** For an order that has no group to talk in. */
export function ChatUnavailable() {
  const navigation = useNavigation();
  useLayoutEffect(() => navigation.setOptions({ headerRight: undefined }), [navigation]);

  return (
    <Page>
      <EmptyState title="当前订单无法与接手客服发起会话" style={styles.state}>
        <OrderChatEnd visiable content="如需帮助，请" />
      </EmptyState>
    </Page>
  );
}

const styles = StyleSheet.create({
  state: { flex: 1 },
});
