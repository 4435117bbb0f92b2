import { StyleSheet, Text } from 'react-native';
import { CheckMark } from '#/components/controls/CheckMark';
import { PageButton } from '#/components/controls/PageButton';
import { Touchable } from '#/components/controls/Touchable';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { InputRow } from '#/components/inputs/InputRow';
import { TextField } from '#/components/inputs/TextField';
import { Page } from '#/components/layout/Page';
import { RuledCard } from '#/components/layout/RuledCard';
import { ValueRow } from '#/components/layout/ValueRow';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonTitleGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { ALL_SERVERS } from '#/core/goods/shopSummary';
import type { ScreenProps } from '#/core/navigation/routes';
import type { CompletedOrder } from '#/core/orders/completeOrder';
import { FIRST_CHARGE_FIELDS } from '#/screens/order-detail/parts/firstChargeFields';
import { useShipment } from './useShipment';

const gameAndServers = ({ gameName, gameOtherStr }: CompletedOrder) =>
  gameOtherStr && gameOtherStr !== ALL_SERVERS ? `${gameName}/${gameOtherStr}` : gameName;

/** The seller of a charge confirms each goods line, and hands over the account of a first charge. */
export function SubmitShipment({ route }: ScreenProps<'SubmitShipment'>) {
  useHeaderMenu();
  const { orderDetail } = route.params;
  const { isFirstCharge, account, enter, ticked, toggle, isCanClick, commit } = useShipment(
    orderDetail,
    route.key,
  );

  return (
    <Page scroll>
      {isFirstCharge && (
        <RuledCard inset={space.lg}>
          <ValueRow title="游戏区服" value={gameAndServers(orderDetail)} wraps />
          {FIRST_CHARGE_FIELDS.map(({ key, title }) => (
            <InputRow key={key} title={title}>
              <TextField
                label={title}
                value={account[key]}
                placeholder={`请输入${title}`}
                onChangeText={(text) => enter(key, text)}
                style={styles.input}
              />
            </InputRow>
          ))}
        </RuledCard>
      )}
      <Text role="heading" style={styles.heading}>
        确认发货内容
      </Text>
      <RuledCard inset={space.lg}>
        {orderDetail.Goods.map(({ Title }, position) => (
          <Touchable
            key={position}
            label={Title}
            role="checkbox"
            aria-checked={ticked.includes(position)}
            feedback="highlight"
            onPress={() => toggle(position)}
            style={[CommonStyle.viewRow, styles.line]}
          >
            <Text style={[CommonStyle.text14DefaultStyle, styles.title]}>{Title}</Text>
            <CheckMark checked={ticked.includes(position)} />
          </Touchable>
        ))}
      </RuledCard>
      <PageButton
        // A delivery can't be undone, and Enter in a field of the account may only mean "next field".
        submits={false}
        label="发货完成"
        disabled={!isCanClick}
        busy={commit.busy}
        onPress={commit}
        style={styles.button}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  input: { flex: 1, alignSelf: 'stretch', textAlign: 'right' },
  heading: {
    marginTop: space.lg,
    marginHorizontal: space.lg,
    fontSize: fontSize.title,
    fontWeight: 'bold',
    color: CommonTitleGrayColor,
  },
  line: { minHeight: 50, gap: space.md, paddingHorizontal: space.lg, paddingVertical: space.md },
  title: { flex: 1, lineHeight: 20 },
  button: { height: 50, marginHorizontal: 10 },
});
