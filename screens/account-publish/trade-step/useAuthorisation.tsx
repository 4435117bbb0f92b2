import { useRef } from 'react';
import { useAsk } from '#/components/dialogs/DialogHost';
import type { AccountStepRequest, WizardParams } from '#/core/navigation/params/accountPublish';
import { goodsTypeOf } from '#/core/publish/goodsTypeOf';
import { ScreenShotAuthModal } from '#/screens/account-publish/authorisation/ScreenShotAuthModal';
import { needsAuthorisation } from './terms';

const MIHOYO = 'mihoyo';

/** Has the seller let the platform in for its screenshots, where they take the place of pictures. */
export function useAuthorisation(step: WizardParams<AccountStepRequest>) {
  const { info } = step;
  const { ThirdGamePlatform, ThirdGameId } = info.publishShop;
  const ask = useAsk();
  const authorizeId = useRef<string>(undefined);
  const platform = ThirdGamePlatform ?? '';

  return {
    /** Of this step. One that has been given counts for as long as the step is open. */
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
