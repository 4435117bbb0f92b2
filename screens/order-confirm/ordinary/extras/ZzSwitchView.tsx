/*
 * Shows one service as a card with a fee row and a form that is requested only at the first
 * switch-on. The switch state lives here, and the parent learns of it through `returnList`, which
 * an effect calls when the reported status changes. Switching off hides the rows by style but
 * leaves them mounted.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { FormRows } from '#/components/form/FormRows';
import type { Form } from '#/components/form/useForm';
import { Card } from '#/components/layout/Card';
import { FormObjectType } from '#/core/api/form/codes';
import type { ValueAddedService } from '#/core/api/game/addedServices';
import { isFilled } from '#/core/validation/emptiness';
import { FeeSwitchRow } from '#/screens/order-confirm/ordinary/extras/FeeSwitchRow';
import { useLazyForm } from '#/screens/order-confirm/ordinary/extras/useLazyForm';
import { serviceFee } from '#/screens/order-confirm/ordinary/money/fees';

interface ZzSwitchViewProps {
  item: ValueAddedService;
  gameId: string | undefined;
  lastId: string;
  goodsTypeId: string;
  /** The goods amount. */
  goodPrice: number;
  tapTipsIcon: () => void;
  /**
   * Called with the service's form when it is switched on or has loaded, and with `undefined` when it is switched off.
   */
  returnList: (formList: Form | undefined) => void;
}

/** A value-added service: its fee, its switch and, while that is on, its own form. */
export function ZzSwitchView({
  item,
  gameId,
  lastId,
  goodsTypeId,
  goodPrice,
  tapTipsIcon,
  returnList,
}: ZzSwitchViewProps) {
  const [isOn, setOn] = useState(false);
  const { form, load } = useLazyForm({
    layout: 'compact',
    query: gameId !== undefined && {
      ObjectId: gameId,
      TypeId: item.Id,
      goodsLastId: lastId,
      ObjectType: FormObjectType.ValueAddedService,
    },
    goods: { gameId, lastId, goodsTypeId },
  });

  function turn(wanted: boolean) {
    setOn(wanted);
    // Runs at each switch-on, not just the first. Later calls request the form again only if it
    // has no fields, which makes off and on a retry after a failed load.
    if (wanted) load();
  }
  // Off counts as a status of its own. A loaded form that is switched off and on goes from ready
  // to `undefined` and back, and both steps are reported.
  const status = isOn ? form.status : undefined;
  // An effect event reads the latest `form` and `returnList` without listing them as dependencies.
  // With them listed, a parent that stores the form and renders again with a new callback would
  // set off the effect without end.
  const report = useEffectEvent((now: typeof status) => returnList(now && { ...form, status: now }));
  useEffect(() => report(status), [status]);

  return (
    <Card flush>
      <FeeSwitchRow
        title={item.BuyName ?? ''}
        feeText={`服务费：${serviceFee(item, goodPrice)}元`}
        isOn={isOn}
        onTurn={turn}
        onTips={isFilled(item.BuyExplain) ? tapTipsIcon : undefined}
      />
      <FormRows form={form} style={!isOn && styles.hidden} />
    </Card>
  );
}

const styles = StyleSheet.create({ hidden: { display: 'none' } });
