import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { AgreementDialog } from '#/components/form/prompts/AgreementDialog';
import { FormInput } from '#/components/form/rows/FormInput';
import { useForm } from '#/components/form/useForm';
import { SellerInfoCard } from '#/components/goods/seller/SellerInfoCard';
import { Card } from '#/components/layout/Card';
import type { GoodsEasyDetail } from '#/core/api/goods/easyDetail';
import { space } from '#/core/constants/theme';
import type { RootStackParams, ScreenProps } from '#/core/navigation/routes';
import { ConfirmForm } from '#/screens/order-confirm/form/ConfirmForm';
import { ContactCard } from '#/screens/order-confirm/form/ContactCard';
import { ConfirmBar } from '#/screens/order-confirm/frame/ConfirmBar';
import { ConfirmPage } from '#/screens/order-confirm/frame/ConfirmPage';
import { ConfirmSheet } from '#/screens/order-confirm/frame/ConfirmSheet';
import { useAgreement } from '#/screens/order-confirm/frame/useAgreement';
import { InsuranceCard } from '#/screens/order-confirm/insurance/InsuranceCard';
import { useClearPhoneNumOnFocus } from '#/screens/order-confirm/ordering/clearPhoneNum';
import { contentsOf } from '#/screens/order-confirm/ordinary/contents';
import { AddedServiceRows } from '#/screens/order-confirm/ordinary/extras/AddedServiceRows';
import { CustomerDsSwitchView } from '#/screens/order-confirm/ordinary/extras/CustomerDsSwitchView';
import { GhSwitchView } from '#/screens/order-confirm/ordinary/extras/GhSwitchView';
import { SelectHistoryShRole } from '#/screens/order-confirm/ordinary/extras/SelectHistoryShRole';
import { useHistoryRole } from '#/screens/order-confirm/ordinary/extras/useHistoryRole';
import { formOptions } from '#/screens/order-confirm/ordinary/extras/useLazyForm';
import { GoodsCard } from '#/screens/order-confirm/ordinary/GoodsCard';
import { OptionsCard } from '#/screens/order-confirm/ordinary/OptionsCard';
import { formTypeOf } from '#/screens/order-confirm/ordinary/rules';
import { useConfirmation } from '#/screens/order-confirm/ordinary/useConfirmation';
import { useGoods } from '#/screens/order-confirm/ordinary/useGoods';
import { usePricing } from '#/screens/order-confirm/ordinary/usePricing';

const NOTICE_TITLE = '请注意';
const ROWS = { bareAddresses: true, defaultIndexTxt: '请选择', routeTitle: 'fieldName' } as const;

/** Reloads when a list opens the same coins again, since it may have a newer price. */
function useReopening(params: object, renew: () => unknown) {
  const opened = useRef(params);
  const reopen = useEffectEvent(renew);
  useEffect(() => {
    if (opened.current === params) return;
    opened.current = params;
    reopen();
  }, [params]);
}

/** The confirmation of an account, game coins or equipment, at the asked price or as a bid below it. */
export function OrdinaryOrderSure({
  route: { params },
}: Pick<ScreenProps<'OrdinaryOrderSure' | 'OrdinaryOrderSureModal'>, 'route'>) {
  // A list can open other coins in this same sheet. The new key then drops everything that was entered.
  return <Confirmation key={params.shopNumber} params={params} />;
}

function Confirmation({ params }: { params: RootStackParams['OrdinaryOrderSure'] }) {
  const { shopNumber, goodsVersion, isReduction = false, isModal } = params;
  const ordered = useGoods(shopNumber, goodsVersion);
  const { goods, game, isChanged } = ordered;
  const pricing = usePricing(ordered, isReduction);
  useReopening(params, async () => {
    await ordered.opening.reload();
    await pricing.refresh();
  });
  const { collection, transfer } = pricing;
  const buyerForm = useForm(formOptions(ordered, goods && formTypeOf(goods, game)));
  const contents = contentsOf(ordered, pricing, buyerForm);
  const { orderForm, transferForm, total, loads } = contents;
  const historyRole = useHistoryRole(orderForm.store);
  const agreement = useAgreement();
  const { confirm, setPassword } = useConfirmation({
    ordered,
    pricing,
    contents,
    agreementComplaint: agreement.complaint,
  });
  useClearPhoneNumOnFocus();

  /** The goods version about whose change the buyer has read. */
  const [readVersion, setReadVersion] = useState<GoodsEasyDetail['EditNo']>();
  const readNotice = () => setReadVersion(goods?.EditNo);

  const page = (
    <ConfirmPage
      prompt={ordered.prompt}
      footer={
        <ConfirmBar
          agreement={agreement}
          total={goods && total}
          onConfirm={confirm}
          loads={loads}
          hidesWithKeyboardOn={['ios']}
        />
      }
    >
      {ordered.seller.status === 'loading' ? (
        <View style={[styles.seller, styles.awaitedSeller]} />
      ) : (
        <SellerInfoCard sellerInfo={ordered.seller.data} containerStyle={styles.seller} />
      )}
      <GoodsCard ordered={ordered} pricing={pricing} total={total} />
      <OptionsCard ordered={ordered} pricing={pricing} />
      <CustomerDsSwitchView
        isCollect={collection.isOffered}
        collBehalfFeeRef={collection.fee}
        switchStateRef={collection.isOn}
        switchState={collection.switchState}
      />
      {goods?.IsAssign ? (
        <Card flush>
          <FormInput
            title="购买密码"
            placeholder="请输入卖家告知的密码"
            isRequired
            secureEntry
            onSaveText={setPassword}
          />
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
      {transferForm && <ConfirmForm form={transferForm} {...ROWS} />}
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
        visible={isChanged && readVersion !== goods?.EditNo}
        title={NOTICE_TITLE}
        message={`${ordered.change ?? ''}商品信息发生变化，请核对后再提交订单`}
        textAlign="left"
        sure="我知道了"
        sureClick={readNotice}
        onBack={readNotice}
      />
    </ConfirmPage>
  );

  return isModal ? <ConfirmSheet>{page}</ConfirmSheet> : page;
}

const styles = StyleSheet.create({
  seller: { marginTop: space.md },
  awaitedSeller: { height: 56 },
});
