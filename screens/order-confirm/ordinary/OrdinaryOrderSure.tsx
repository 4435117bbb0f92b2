import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { FunctionFrozenModal } from '#/components/dialogs/FunctionFrozenModal';
import { AgreementDialog } from '#/components/form/prompts/AgreementDialog';
import { FormInput } from '#/components/form/rows/FormInput';
import { useForm } from '#/components/form/useForm';
import { SellerInfoCard } from '#/components/goods/seller/SellerInfoCard';
import { Card } from '#/components/layout/Card';
import { space } from '#/core/constants/theme';
import type { ScreenProps } from '#/core/navigation/routes';
import { ConfirmForm } from '#/screens/order-confirm/form/ConfirmForm';
import { ContactCard } from '#/screens/order-confirm/form/ContactCard';
import { ConfirmBar } from '#/screens/order-confirm/frame/ConfirmBar';
import { ConfirmPage } from '#/screens/order-confirm/frame/ConfirmPage';
import { ConfirmSheet } from '#/screens/order-confirm/frame/ConfirmSheet';
import { useAgreement } from '#/screens/order-confirm/frame/useAgreement';
import { InsuranceCard } from '#/screens/order-confirm/insurance/InsuranceCard';
import { useClearPhoneNumOnFocus } from '#/screens/order-confirm/ordering/clearPhoneNum';
import { AddedServiceRows } from '#/screens/order-confirm/ordinary/extras/AddedServiceRows';
import { CustomerDsSwitchView } from '#/screens/order-confirm/ordinary/extras/CustomerDsSwitchView';
import { GhSwitchView } from '#/screens/order-confirm/ordinary/extras/GhSwitchView';
import { SelectHistoryShRole } from '#/screens/order-confirm/ordinary/extras/SelectHistoryShRole';
import { useHistoryRole } from '#/screens/order-confirm/ordinary/extras/useHistoryRole';
import { formOptions } from '#/screens/order-confirm/ordinary/extras/useLazyForm';
import { GoodsCard } from '#/screens/order-confirm/ordinary/GoodsCard';
import { OptionsCard } from '#/screens/order-confirm/ordinary/OptionsCard';
import { formTypeOf, hasChanged } from '#/screens/order-confirm/ordinary/rules';
import { useConfirmation } from '#/screens/order-confirm/ordinary/useConfirmation';
import { useGoods } from '#/screens/order-confirm/ordinary/useGoods';
import { usePricing } from '#/screens/order-confirm/ordinary/usePricing';

const CONFIRM_THROTTLE_MS = 2500;
const NOTICE_TITLE = '请注意';
const ROWS = { bareAddresses: true, defaultIndexTxt: '请选择', routeTitle: 'fieldName' } as const;

/** The confirmation of an account, game coins or equipment, at the asked price or as a bid below it. */
export function OrdinaryOrderSure({
  route,
}: Pick<ScreenProps<'OrdinaryOrderSure' | 'OrdinaryOrderSureModal'>, 'route'>) {
  const { shopNumber, goodsVersion, isReduction = false, isModal } = route.params;
  const ordered = useGoods(shopNumber);
  const { goods, game } = ordered;
  const pricing = usePricing(ordered, isReduction);
  const { collection, transfer } = pricing;
  const buyerForm = useForm(formOptions(ordered, goods && formTypeOf(goods, game)));
  const orderForm = collection.isOn ? collection.form : buyerForm;
  const historyRole = useHistoryRole(orderForm.store);
  const agreement = useAgreement();
  const { confirm, frozenModal, dialog, setPassword } = useConfirmation({
    ordered,
    pricing,
    buyerForm,
    agreementComplaint: agreement.complaint,
  });
  useClearPhoneNumOnFocus();

  const [hasReadNotice, setReadNotice] = useState(false);
  const isChanged = goods !== undefined && hasChanged(goods, goodsVersion);

  const page = (
    <ConfirmPage
      prompt={ordered.prompt}
      footer={
        <ConfirmBar
          agreement={agreement}
          total={pricing.total}
          onConfirm={confirm}
          throttleMs={CONFIRM_THROTTLE_MS}
          hidesWithKeyboardOn={['ios']}
        />
      }
    >
      <SellerInfoCard sellerInfo={ordered.seller} containerStyle={styles.seller} />
      <GoodsCard ordered={ordered} pricing={pricing} />
      <OptionsCard ordered={ordered} pricing={pricing} />
      <CustomerDsSwitchView
        isCollect={collection.isOffered}
        collBehalfFeeRef={collection.fee}
        switchStateRef={collection.isOn}
        switchState={collection.switchState}
      />
      {goods?.IsAssign ? (
        <Card flush>
          <FormInput title="购买密码" isRequired secureEntry onSaveText={setPassword} />
        </Card>
      ) : null}
      <ConfirmForm
        key={collection.isOn ? 'collection' : 'buyer'}
        form={orderForm}
        hides={historyRole.hides}
        {...ROWS}
      />
      <GhSwitchView
        supportGH={transfer.isOffered}
        ghFee={transfer.fee}
        isOn={transfer.isOn}
        switchState={transfer.switchState}
      />
      {transfer.isOn && <ConfirmForm form={transfer.form} {...ROWS} />}
      <AddedServiceRows services={pricing.services} formGoods={ordered.formGoods} amount={pricing.amount} />
      <InsuranceCard
        insurance={pricing.insurance}
        descriptionTitle={isChanged ? NOTICE_TITLE : undefined}
        tapInsuranceNotice={agreement.openNotice}
      />
      <ContactCard row={ordered.contact.row} />

      <SelectHistoryShRole {...historyRole.sheet} />
      <AgreementDialog {...agreement.dialog} />
      <CommonAlert
        visible={isChanged && !hasReadNotice}
        title={NOTICE_TITLE}
        message="商品信息发生变化，请核对后再提交订单"
        textAlign="left"
        sure="我知道了"
        sureClick={() => setReadNotice(true)}
        onBack={() => setReadNotice(true)}
      />
      <FunctionFrozenModal ref={frozenModal} />
      {dialog}
    </ConfirmPage>
  );

  return isModal ? <ConfirmSheet>{page}</ConfirmSheet> : page;
}

const styles = StyleSheet.create({ seller: { marginTop: space.md } });
