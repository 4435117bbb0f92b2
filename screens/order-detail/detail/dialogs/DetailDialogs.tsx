import { OrderCancelApplyView } from '#/components/order/cancel/OrderCancelApplyView';
import { MakeSureOrderDialog } from '#/components/order/receipt/MakeSureOrderDialog';
import { ImageViewerModalForOrder } from '#/components/order/screenshots/ImageViewerModalForOrder';
import { UploadImageDialog } from '#/components/order/screenshots/UploadImageDialog';
import { SellerScreenshots } from '#/core/api/order/orders';
import type { CompletedOrder } from '#/core/orders/completeOrder';
import { type Bar, sellerScreenshotsOf } from '#/screens/order-detail/detail/bar/actionMenue';
import { reasonSheetTitle } from '#/screens/order-detail/detail/cancelReasons';
import { MAX_PROOFS } from '#/screens/order-detail/detail/deliverComplete';
import type { Load, OrderFacts } from '#/screens/order-detail/detail/load/facts';
import { keepProofs } from '#/screens/order-detail/detail/load/proofs';
import type { DetailHost } from '#/screens/order-detail/detail/useDetailHost';
import type { OrderActions } from '#/screens/order-detail/detail/useOrderActions';
import { ShipmentCompletedDialog } from './ShipmentCompletedDialog';
import { VerifyAccountDialog } from './VerifyAccountDialog';

const MAX_ACCOUNT_SHOTS = 200;

interface DetailDialogsProps {
  order: CompletedOrder;
  facts: OrderFacts;
  bar: Bar;
  load: Load;
  actions: OrderActions;
  host: DetailHost;
}

export function DetailDialogs(props: DetailDialogsProps) {
  const { order, actions, host } = props;
  const { dialog, hide, viewer } = actions;
  const reasons = dialog?.name === 'reasons' ? dialog : undefined;

  return (
    <>
      <ImageViewerModalForOrder
        show={viewer.isOpen}
        images={viewer.images}
        index={viewer.startIndex}
        closeViewerModle={viewer.close}
        onChangeListeners={viewer.markViewed}
        buyClick={() => viewer.passGate() && actions.press('confirmPurchase')}
      />

      <OrderCancelApplyView
        visible={reasons !== undefined}
        title={reasonSheetTitle(order, reasons?.kind)}
        order={order}
        reasonType={reasons?.kind}
        reasonList={reasons?.groups ?? []}
        reasonDetails={reasons?.groups[0]?.Items}
        cancel={hide}
        applyCancel={actions.reasonAccepted}
        applyService={actions.reasonAccepted}
      />
      <MakeSureOrderDialog
        visible={dialog?.name === 'receipt'}
        orderId={host.orderId}
        order={order}
        cancelClick={hide}
        sureClick={hide}
      />
      <ShipmentCompletedDialog
        visible={dialog?.name === 'shipment'}
        cancel="取消"
        sure="确定"
        cancelClick={hide}
        sureClick={actions.deliverWithoutProof}
      />
      <VerifyAccountDialog
        visible={dialog?.name === 'roleCheck'}
        value={dialog?.name === 'roleCheck' ? dialog.roleName : ''}
        cancelClick={hide}
      />
      <ScreenshotsDialog {...props} />
    </>
  );
}

/** One dialog for the proofs of a delivery and for an account's screenshots; the order's state says which. */
function ScreenshotsDialog({ order, facts, bar, load, actions }: DetailDialogsProps) {
  const visible = actions.dialog?.name === 'upload';

  if (bar.buttons.includes('uploadProof')) {
    return (
      <UploadImageDialog
        visible={visible}
        title="上传发货截图"
        uploadImageList={facts.screenshots}
        allLength={MAX_PROOFS}
        cancelClick={actions.hide}
        sureClick={(pictures) => {
          actions.hide();
          keepProofs(load.orderId, pictures);
        }}
      />
    );
  }

  const isUpload = sellerScreenshotsOf(order, facts) !== SellerScreenshots.MayView;
  return (
    <UploadImageDialog
      visible={visible}
      title={isUpload ? '上传截图' : '查看截图'}
      uploadImageList={actions.sellerScreenshots}
      allLength={MAX_ACCOUNT_SHOTS}
      isUpload={isUpload}
      isAccountOrder
      orderId={load.orderId}
      shopId={order.Goods[0]?.GoodsId}
      cancelClick={actions.hide}
      sureClick={() => {
        actions.hide();
        load.updateFacts({ hasUploadedAccountShots: true });
      }}
    />
  );
}
