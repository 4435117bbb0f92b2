/*
 * Connects the picture picker with the draft, and runs two dialogs around it: a question before
 * official pictures replace stored ones, and a scan that yields an authorisation id. Pictures,
 * choice and id are kept in the draft, from which `useScreenshots` works out what is offered and
 * selected. Only the state of the dialogs is local.
 */
import { useState } from 'react';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { usePublishDraft } from '#/components/form/publish/draftStore';
import { useShowTip } from '#/components/form/publish/page/TipAlert';
import { isAccountProperty } from '#/core/api/game/goodsTypes';
import { goodsTypeOf } from '#/core/publish/goodsTypeOf';
import { ScanCodeAuthModal } from '#/screens/account-publish/authorisation/ScanCodeAuthModal';
import { ACCOUNT_TIPS } from '#/screens/account-publish/parts/tips';
import { UploadShopImgs } from '#/screens/account-publish/pictures/UploadShopImgs';
import { isAccountDeal, isEquipment } from './asked';
import { PICTURE_TIPS } from './tips';
import type { GoodsStep } from './useGoodsStep';
import { useScreenshots } from './useScreenshots';

/**
 * The deal type picks the limit, not the property of the goods, so an account under another deal
 * type may have 36 pictures, not 100.
 */
const MOST_OF_ACCOUNTS = 100;
const MOST_OF_OTHERS = 36;

/** The seller's pictures of the goods, or the permission for official ones. */
export function GoodsPictures({ form }: { form: GoodsStep }) {
  const { info, shop, stored, draft } = form;
  const isOfAccounts = isAccountDeal(info.dealType);
  // New goods have nothing stored, and the comparison turns that into `false`.
  const hadOfficial = stored?.TradeSeleteItems?.IsThirdScreenshot === true;
  const { isOffered, isOfficial, isChecked } = useScreenshots(form);
  const thirdAuthorizeId = usePublishDraft(form, (state) => state.draft.thirdAuthorizeId);
  const showTip = useShowTip();
  const [isScanning, setScanning] = useState(false);
  // Goes from unasked to asked to answered and never back, so the question appears at most once
  // while this is mounted. Later taps on official pictures enter the choice directly, as they do
  // for goods without a stored version.
  const [question, setQuestion] = useState<'unasked' | 'asked' | 'answered'>('unasked');

  const choose = (takesOfficialPictures: boolean) => draft.enter({ takesOfficialPictures });

  // Cancelling and going back both answer `false`, which enters own pictures as the choice instead
  // of leaving it open.
  function answer(takesOfficialPictures: boolean) {
    setQuestion('answered');
    choose(takesOfficialPictures);
  }

  return (
    <>
      <UploadShopImgs
        isRequired={(isOfAccounts && (isOffered || !isChecked)) || isEquipment(info)}
        maxCount={isOfAccounts ? MOST_OF_ACCOUNTS : MOST_OF_OTHERS}
        uploadedImgs={draft.get().uploadedImgs}
        selectedType={isOfficial ? 'third' : 'self'}
        supportThird={isOffered}
        authType={shop.ThirdGamePlatform ?? undefined}
        authSuccess={thirdAuthorizeId !== undefined}
        editingAuthSuccess={hadOfficial}
        uploadSuccess={(uploadedImgs) => {
          // Fixes the choice: own pictures stay, even if the offer of official ones loads only later.
          const { takesOfficialPictures = false } = draft.get();
          // The default replaces only `undefined`, so a choice that was made before, `true` or
          // `false`, outlives an upload.
          draft.enter({ uploadedImgs, takesOfficialPictures });
        }}
        tapDefaultTips={() =>
          showTip(isAccountProperty(info.goodsTypeProperty) ? ACCOUNT_TIPS.pictures : PICTURE_TIPS)
        }
        tapThird={() => {
          // Ask first: official pictures would replace those that the goods have.
          if (stored && question === 'unasked') setQuestion('asked');
          else choose(true);
        }}
        tapSelf={() => choose(false)}
        scanCodeAuth={() => setScanning(true)}
      />
      <CommonAlert
        visible={question === 'asked'}
        message="选择官方截图后平台将重新为您截图，发布成功后将以官方截图为准"
        cancel="取消"
        sure="确定"
        cancelClick={() => answer(false)}
        sureClick={() => answer(true)}
        onBack={() => answer(false)}
      />
      <ScanCodeAuthModal
        visible={isScanning}
        lastId={info.lastId}
        goodsTypeId={goodsTypeOf(info)}
        onHiddeModal={() => setScanning(false)}
        authResult={(isPermitted, id) => {
          // A refusal, or a permission without an id, leaves an id from an earlier scan in place.
          if (isPermitted && id) draft.enter({ thirdAuthorizeId: id });
        }}
      />
    </>
  );
}
