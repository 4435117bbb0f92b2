import { useRef, useState } from 'react';
import type { AccountStepRequest, WizardParams } from '#/core/navigation/params/accountPublish';
import { goodsTypeOf } from '#/core/publish/goodsTypeOf';
import { ScreenShotAuthModal } from '#/screens/account-publish/authorisation/ScreenShotAuthModal';
import { needsAuthorisation } from './terms';

const MIHOYO = 'mihoyo';

/** Has the seller let the platform in for its screenshots, where they take the place of pictures. */
export function useAuthorisation(step: WizardParams<AccountStepRequest>) {
  const { info } = step;
  const { ThirdGamePlatform, ThirdGameId } = info.publishShop;
  const [asked, setAsked] = useState<{ reply(): void }>();
  const authorizeId = useRef<string>(undefined);
  const platform = ThirdGamePlatform ?? '';

  function close(id?: string) {
    // After a success the modal also says that it has closed.
    if (id) authorizeId.current = id;
    setAsked(undefined);
    asked?.reply();
  }

  return {
    /** Of this step. One that has been given counts for as long as the step is open. */
    authorizeId: () => authorizeId.current,
    async isAuthorised() {
      if (authorizeId.current || !needsAuthorisation(step)) return true;
      await new Promise<void>((reply) => setAsked({ reply }));
      return authorizeId.current !== undefined;
    },
    dialog: (
      <ScreenShotAuthModal
        visible={asked !== undefined}
        account={info.needAuthQQAccount ?? ''}
        pwd={info.needAuthQQPwd ?? ''}
        isMiHoYo={platform.toLowerCase() === MIHOYO}
        gamePlatform={platform}
        gameId={String(ThirdGameId ?? '')}
        gameLastId={info.lastId}
        goodsType={goodsTypeOf(info)}
        goodsNum={info.editShop?.GoodsNo}
        checkQQSuccess={close}
        authFailed={() => close()}
        onHiddeModal={() => close()}
      />
    ),
  };
}
