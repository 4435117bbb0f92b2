import { StyleSheet } from 'react-native';
import { Button } from '#/components/controls/Button';
import { Card } from '#/components/layout/Card';
import type { OrderFormValue } from '#/core/api/order/orderForms';
import { space } from '#/core/constants/theme';
import type { CompletedOrder } from '#/core/orders/completeOrder';
import { hasReceiptLines, infoRowsOf } from './infoRows';
import { OrderFormItem } from './OrderFormItem';

interface ValuesProps {
  order: CompletedOrder;
  values?: OrderFormValue[];
  onCheckRole: (roleName: string) => void;
}

/** Where the merchant of a receiving trade wants the goods delivered. */
export function ReceiptFormView({ order, values = [], onCheckRole }: ValuesProps) {
  if (values.length === 0) return null;
  return (
    <Card style={styles.card}>
      <OrderFormItem order={order} rows={values} onCheckRole={onCheckRole} />
    </Card>
  );
}

interface OrderFormListProps extends ValuesProps {
  warmTip?: string;
  onExtract: () => void;
}

/** The terms of the trade, and what was filled in for it. */
export function OrderFormList({ order, values, warmTip, onCheckRole, onExtract }: OrderFormListProps) {
  const rows = infoRowsOf(order, values, warmTip);
  if (rows.length === 0) return null;
  return (
    <Card style={styles.card}>
      <OrderFormItem order={order} rows={rows} onCheckRole={onCheckRole} />
      {hasReceiptLines(order) && <Button label="提取收货信息" onPress={onExtract} style={styles.extract} />}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10 },
  extract: { marginTop: space.xs },
});
