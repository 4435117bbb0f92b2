import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { PageButton } from '#/components/controls/PageButton';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { TextField } from '#/components/inputs/TextField';
import { Page } from '#/components/layout/Page';
import { RuledCard } from '#/components/layout/RuledCard';
import { Spinner } from '#/components/lists/Spinner';
import { DateTimeWheelPicker } from '#/components/pickers/wheel/DateTimeWheelPicker';
import { type ReceiveConfig, type ReceiveConfigKey, receiveConfigApi } from '#/core/api/goods/receiveConfig';
import { MerchantType } from '#/core/api/merchant/merchantInfo';
import { space } from '#/core/constants/theme';
import { clockText, hourOf } from '#/core/dates/format';
import { useLoad } from '#/core/hooks/useLoad';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { call } from '#/core/request/call';
import { mayTrade } from '#/screens/merchant-malls/offers/mayTrade';
import { ChoiceRow } from '#/screens/merchant-malls/parts/ChoiceRow';
import { FactRow } from '#/screens/merchant-malls/parts/FactRow';
import { Row } from '#/screens/merchant-malls/parts/Row';
import { useStillEntered } from '#/screens/merchant-malls/parts/useStillEntered';
import { DEAL_WAYS, missingIn, termsFrom, withWayToggled } from './settings';

const PLACES = [
  ['Address1', '交易地点1', '请设置交易地点'],
  ['Address2', '交易地点2', '请设置备用交易地点'],
] as const;

interface SettingsFormProps {
  goods: ReceiveConfigKey;
  /** The game and its route, and the goods type, in words. */
  routeName: string;
  goodsName: string;
  /** Nothing need be stored yet, so a failure to load it is not shown. */
  isFirst?: boolean;
  submitLabel: string;
  onSaved: () => void;
}

/** How, where and when a merchant takes some goods. */
export function SettingsForm({ isFirst = false, ...form }: SettingsFormProps) {
  useHeaderMenu();
  // A load that failed leaves an empty form, which must not start over once somebody types in it.
  const stored = useLoad(async () => {
    const answer = await call(receiveConfigApi.get, form.goods, { quiet: isFirst });
    return { ok: true, data: answer.ok ? (answer.data ?? {}) : {} };
  });
  return (
    <Page scroll>
      {stored.data ? <Fields {...form} stored={stored.data} /> : <Spinner style={styles.spinner} />}
    </Page>
  );
}

interface FieldsProps extends Omit<SettingsFormProps, 'isFirst'> {
  stored: Partial<ReceiveConfig>;
}

function Fields({ goods, routeName, goodsName, submitLabel, onSaved, stored }: FieldsProps) {
  const [terms, setTerms] = useState(() => termsFrom(stored));
  const [isPickingHours, setPickingHours] = useState(false);
  const set = (change: Partial<typeof terms>) => setTerms((now) => ({ ...now, ...change }));
  const hours = [clockText(terms.StartTime), clockText(terms.EndTime)] as const;

  const isStillEntered = useStillEntered(terms);
  const save = useSubmitLock(async () => {
    if (!(await mayTrade(MerchantType.Receiving)) || !isStillEntered()) return;
    const saved = await call(receiveConfigApi.save, { ...goods, ...terms });
    if (saved.ok) onSaved();
  });

  return (
    <>
      <RuledCard inset={space.lg}>
        <FactRow title="游戏区服" value={routeName} />
        <FactRow title="商品类型" value={goodsName} />
        {PLACES.map(([name, title, placeholder]) => (
          <Row key={name} title={title}>
            <TextField
              label={title}
              placeholder={placeholder}
              value={terms[name]}
              onChangeText={(place) => set({ [name]: place })}
              style={styles.field}
            />
          </Row>
        ))}
        <ChoiceRow
          title="交易方式"
          role="checkbox"
          choices={DEAL_WAYS.map((way) => ({
            name: way,
            checked: terms.DealWays.includes(way),
            onPress: () => setTerms((now) => ({ ...now, DealWays: withWayToggled(now, way) })),
          }))}
        />
        <FactRow title="交易时间" value={hours.join('-')} onPress={() => setPickingHours(true)} />
      </RuledCard>
      <PageButton label={submitLabel} lacks={missingIn(terms)} busy={save.busy} onPress={save} />
      <DateTimeWheelPicker
        visible={isPickingHours}
        startTime={hours[0]}
        endTime={hours[1]}
        selectCancel={() => setPickingHours(false)}
        selectSure={(start, end) => {
          set({ StartTime: hourOf(start), EndTime: hourOf(end) });
          setPickingHours(false);
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  spinner: { marginTop: 120 },
  field: { flex: 1, alignSelf: 'stretch' },
});
