import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { PageButton } from '#/components/controls/PageButton';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { TextField } from '#/components/inputs/TextField';
import { Page } from '#/components/layout/Page';
import { RuledCard } from '#/components/layout/RuledCard';
import { LoadState } from '#/components/lists/LoadState';
import { DateTimeWheelPicker } from '#/components/pickers/wheel/DateTimeWheelPicker';
import { type ReceiveConfig, type ReceiveConfigKey, receiveConfigApi } from '#/core/api/goods/receiveConfig';
import { MerchantType } from '#/core/api/merchant/merchantInfo';
import { space } from '#/core/constants/theme';
import { clockText, hourOf } from '#/core/dates/format';
import { useLoad } from '#/core/hooks/useLoad';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { toastFailure } from '#/core/request/failures';
import { isRefused, type Outcome } from '#/core/request/outcome';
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
  submitLabel: string;
  onSaved: () => void;
}

/** A refusal can mean that nothing is stored. Only then may the form start empty, as saving replaces everything. */
async function loadStored(
  goods: ReceiveConfigKey,
  options: CallOptions,
): Promise<Outcome<Partial<ReceiveConfig>>> {
  const stored = await call(receiveConfigApi.get, goods, { ...options, quiet: true });
  if (stored.ok) return { ok: true, data: stored.data ?? {} };
  if (!isRefused(stored)) return stored;
  const existing = await call(receiveConfigApi.exists, goods, options);
  if (existing.ok && !existing.data?.DoesItExist) return { ok: true, data: {} };
  if (existing.ok && !options.isSilent) toastFailure(stored);
  return stored;
}

/** How, where and when a merchant takes some goods. */
export function SettingsForm(form: SettingsFormProps) {
  useHeaderMenu();
  const { status, data, reload } = useLoad((options) => loadStored(form.goods, options));
  return (
    <Page scroll>
      {data ? <Fields {...form} stored={data} /> : <LoadState status={status} onRetry={reload} />}
    </Page>
  );
}

interface FieldsProps extends SettingsFormProps {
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
  field: { flex: 1, alignSelf: 'stretch' },
});
