import { useRef } from 'react';
import { useAsk } from '#/components/dialogs/DialogHost';
import type { AccountStepRequest, WizardParams } from '#/core/navigation/params/accountPublish';
import { goodsTypeOf } from '#/core/publish/goodsTypeOf';
import { ScreenShotAuthModal } from '#/screens/account-publish/authorisation/ScreenShotAuthModal';
import { needsAuthorisation } from './terms';

const MIHOYO = 'mihoyo';

/** Asks the seller to authorise the official screenshots, if the goods are to have them. */
export function useAuthorisation(step: WizardParams<AccountStepRequest>) {
  const { info } = step;
  const { ThirdGamePlatform, ThirdGameId } = info.publishShop;
  const ask = useAsk();
  const authorizeId = useRef<string>(undefined);
  const platform = ThirdGamePlatform ?? '';

  return {
    /** The id of the authorisation. Kept while the step is open, so that the seller authorises only once. */
    authorizeId: () => authorizeId.current,
    async isAuthorised() {
      if (authorizeId.current || !needsAuthorisation(step)) return true;
      authorizeId.current = await ask<string>((visible, reply) => (
        <ScreenShotAuthModal
          visible={visible}
          account={info.needAuthQQAccount ?? ''}
          pwd={info.needAuthQQPwd ?? ''}
          isMiHoYo={platform.toLowerCase() === MIHOYO}
          gamePlatform={platform}
          gameId={String(ThirdGameId ?? '')}
          gameLastId={info.lastId}
          goodsType={goodsTypeOf(info)}
          goodsNum={info.editShop?.GoodsNo}
          checkQQSuccess={reply}
          authFailed={() => reply()}
          onHiddeModal={() => reply()}
        />
      ));
      return authorizeId.current !== undefined;
    },
  };
}
