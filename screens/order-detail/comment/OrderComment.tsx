import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { StyleSheet, Text } from 'react-native';
import { PageButton } from '#/components/controls/PageButton';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { Page } from '#/components/layout/Page';
import { LoadState } from '#/components/lists/LoadState';
import { CurrentRole } from '#/core/api/order/codes';
import { CommonLightGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import type { ScreenProps } from '#/core/navigation/routes';
import { subStr } from '#/core/text/plain';
import { OrderLinkCard } from '#/screens/order-detail/parts/OrderLinkCard';
import { EvaluationCard } from './EvaluationCard';
import { useOrderComment } from './useOrderComment';

const AGENT_PROMPT = '请客观描述您对交易接手客服的印象，不超过300字。（可不填）';
const SELLER = { name: '卖家', prompt: '请客观描述您对交易商品的印象，不超过300字。 （可不填）' };
const BUYER = { name: '买家', prompt: '请客观描述您对买家交易的印象，不超过300字。 （可不填）' };

/** Here a buyer or seller rates the customer-service agent and the other party, or reads their own ratings. */
export function OrderComment({ route }: Pick<ScreenProps<'OrderComment' | 'OrderCommented'>, 'route'>) {
  useHeaderMenu();
  const navigation = useNavigation();
  const { orderId, role } = route.params;
  const review = useOrderComment(orderId, role);
  const { status, retry, order, entries, isReadOnly, edits, edit, canSubmit, comment } = review;
  const partner = role === CurrentRole.Buyer ? SELLER : BUYER;

  useLayoutEffect(() => {
    navigation.setOptions({ title: isReadOnly ? '评价详情' : '订单评价' });
  }, [navigation, isReadOnly]);

  return (
    <Page scroll>
      {order && <OrderLinkCard order={order} />}
      {status !== 'ready' && <LoadState status={status} onRetry={retry} />}
      {entries.map((entry, index) => {
        const { name, prompt } =
          index === 0 ? { name: subStr(entry.NickName, 8), prompt: AGENT_PROMPT } : partner;
        return (
          <EvaluationCard
            key={index}
            entry={entry}
            name={name}
            placeholder={isReadOnly ? '未填写' : prompt}
            edit={edits[index]}
            onEdit={(change) => edit(index, change)}
          />
        );
      })}
      <Text style={styles.note}>超过30天未评价，自动全部5星好评哦</Text>
      {!isReadOnly && (
        <PageButton
          label="提交评价"
          disabled={!canSubmit}
          busy={comment.busy}
          onPress={comment}
          style={styles.button}
        />
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  note: { marginTop: space.lg, fontSize: fontSize.note, color: CommonLightGrayColor, textAlign: 'center' },
  button: { marginHorizontal: space.xl, marginTop: space.lg },
});
