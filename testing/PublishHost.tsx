import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { FormRows } from '#/components/form/FormRows';
import { FormAntiFraudModal } from '#/components/form/prompts/FormAntiFraudModal';
import { DateTimeWheelPicker } from '#/components/form/publish/DateTimeWheelPicker';
import { FormFundArrived } from '#/components/form/publish/FormFundArrived';
import { FormInsurance } from '#/components/form/publish/FormInsurance';
import { FormOptionsWithSwitcher } from '#/components/form/publish/FormOptionsWithSwitcher';
import { PublishNextButton } from '#/components/form/publish/PublishNextButton';
import { PublishQuestion } from '#/components/form/publish/PublishQuestion';
import { FormInput } from '#/components/form/rows/FormInput';
import { FormSelector } from '#/components/form/rows/FormSelector';
import { ChooseBankList } from '#/components/form/sheets/ChooseBankList';
import {
  FormGridSelectModal,
  type FormGridSelectModalHandle,
} from '#/components/form/sheets/FormGridSelectModal';
import { useForm } from '#/components/form/useForm';
import { FormObjectType } from '#/core/api/form/codes';
import { preventionTipsApi } from '#/core/api/goods/preventionTips';
import { withdrawCardsApi } from '#/core/api/newpay/withdrawCards';
import { space } from '#/core/constants/theme';
import { checkFormDatasCompleted } from '#/core/forms/checks';
import { AttrType } from '#/core/forms/fieldTypes';
import { findMissing } from '#/core/forms/records';
import type { FieldCheckResult } from '#/core/forms/values';
import { useLoad } from '#/core/hooks/useLoad';
import { getInsuranceConfig } from '#/core/queries/insurance';
import { getReminderConfig } from '#/core/queries/texts';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';

const BINDINGS = ['手机', '邮箱', 'QQ', '微信', '身份证'];
const PERIODS = ['延迟7天', '延迟15天', '延迟30天'];

interface PublishHostProps {
  goods: { gameId: string; lastId: string; goodsTypeId: string };
  /** Gets all that the rows have reported, once the question has been answered rightly. */
  onPublish: (draft: object) => void;
}

const useAnswer = <Data,>(ask: () => Promise<Data>) =>
  useLoad(async () => ({ ok: true as const, data: await ask() })).data;

/** The least of a publish form: the kit's publish rows wired to each other and to the services. */
export function PublishHost({ goods, onPublish }: PublishHostProps) {
  const query = { ObjectId: goods.gameId, TypeId: goods.goodsTypeId, ObjectType: FormObjectType.Account };
  const form = useForm({ layout: 'publish', query, goods });
  const reminder = useAnswer(getReminderConfig);
  const plans = useAnswer(() => getInsuranceConfig({ LastId: goods.lastId, GoodsTypeId: goods.goodsTypeId }));
  const cards = useLoad(() => call(withdrawCardsApi.list)).data ?? [];
  const question = useLoad(() => call(preventionTipsApi.question)).data ?? {};

  const grid = useRef<FormGridSelectModalHandle>(null);
  const [open, setOpen] = useState<'reminder' | 'hours' | 'cards' | 'question' | undefined>('reminder');
  const [bindingsFinding, setBindingsFinding] = useState<FieldCheckResult>();
  const [draft, setDraft] = useState({
    bindings: [] as number[],
    price: '',
    start: '8:00',
    end: '22:00',
    isProtected: false,
    period: 0,
    insuranceId: null as string | null,
    premium: undefined as string | undefined,
    destination: 0,
    card: 0,
  });
  const enter = (entries: Partial<typeof draft>) => setDraft((now) => ({ ...now, ...entries }));
  const close = () => setOpen(undefined);

  function check() {
    const attribute = { FldType: AttrType.MultipleChoice, OptionValue: draft.bindings };
    const [noBindings] = checkFormDatasCompleted([attribute], [{}], 'AttrForm', 0);
    const missing = findMissing(form.store.records(), form.layout, 1);
    setBindingsFinding(noBindings);
    form.store.showFindings(missing);
    if (!noBindings && missing.length === 0) setOpen('question');
  }

  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.rows}>
        <FormSelector
          title="账号绑定"
          isRequired
          multiSelect
          dataSource={BINDINGS}
          defaultIndexes={draft.bindings}
          checkResult={bindingsFinding}
          onPressMore={() => grid.current?.showModal(BINDINGS, '账号绑定', '', draft.bindings, 0, 0, true)}
        />
        <FormRows form={form} />
        <FormInput
          title="售价"
          secondUnit="元"
          decimalPlaces={2}
          content={draft.price}
          onSaveText={(price) => enter({ price })}
        />
        <FormInput
          title="方便交易时间"
          selectorStyle
          showArrow
          content={`${draft.start}-${draft.end}`}
          textInputSelect={() => setOpen('hours')}
        />
        <FormOptionsWithSwitcher
          title="安全保障"
          dataSource={PERIODS}
          open={draft.isProtected}
          defaultIndex={draft.period}
          switcherChanged={(isProtected) => enter({ isProtected })}
          onCompleteSelect={(_section, _row, period) => enter({ period })}
        />
        <FormInsurance
          insuranceList={plans ?? []}
          totalPrice={draft.price}
          selectedInsuranceId={draft.insuranceId}
          onCompletion={(insuranceId, premium) => enter({ insuranceId, premium })}
        />
        <Text>{`保费${draft.premium ?? '无'}`}</Text>
        <FormFundArrived
          defaultIndex={draft.destination}
          card={cards[draft.card]}
          canChangeCard={cards.length > 1}
          onCompleteSelect={(destination) => enter({ destination })}
          onPressMore={() => setOpen('cards')}
        />
      </ScrollView>
      <PublishNextButton enable={form.status === 'ready'} tapNextBtn={check} />

      <FormAntiFraudModal visible={open === 'reminder'} content={reminder} onHiddeModal={close} />
      <FormGridSelectModal
        ref={grid}
        onCompletion={(_section, _row, bindings) => {
          enter({ bindings });
          grid.current?.hideModal();
        }}
      />
      <DateTimeWheelPicker
        visible={open === 'hours'}
        startTime={draft.start}
        endTime={draft.end}
        selectSure={(start, end) => {
          enter({ start, end });
          close();
        }}
        selectCancel={close}
      />
      <ChooseBankList
        visible={open === 'cards'}
        title="选择银行卡"
        datas={cards}
        select={(card) => {
          enter({ card });
          close();
        }}
        close={close}
      />
      <PublishQuestion
        visible={open === 'question'}
        question={question}
        sureClick={(isRight) => {
          close();
          if (isRight) onPublish({ ...draft, values: form.store.values() });
          else ToastUtil.showText('回答错误');
        }}
        cancelClick={close}
      />
    </>
  );
}

const styles = StyleSheet.create({
  rows: { gap: space.sm, padding: space.md },
});
