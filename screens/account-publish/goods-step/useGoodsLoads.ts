import { useRef } from 'react';
import { useGreeting } from '#/components/form/publish/page/useGreeting';
import { type GameAttribute, isAccountProperty } from '#/core/api/game/goodsTypes';
import type { PublishShop } from '#/core/api/goods/publishing';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { jointStatus, useLoad } from '#/core/hooks/useLoad';
import type { WizardChoice } from '#/core/navigation/params/accountPublish';
import { useAutoRetry } from '#/core/navigation/useAutoRetry';
import { goodsTypeOf } from '#/core/publish/goodsTypeOf';
import { usePublishPrompt } from '#/core/publish/usePublishPrompt';
import { insuranceNoticePage } from '#/core/queries/insurance';
import { getEditShop, getPublishShop } from '#/core/queries/publishing';
import { addPublishHistory } from '#/core/queries/selling';
import { getReminder } from '#/core/queries/texts';
import type { CallOptions } from '#/core/request/FetchManager';
import { isRefused } from '#/core/request/outcome';
import { loadGameAttributes } from '#/screens/account-publish/parts/gameAttributes';
import { useQQLoginCheck } from '#/screens/account-publish/parts/useQQLoginCheck';
import { isAccountDeal } from './asked';
import { type Entered, screenshotsOf } from './screenshots';

const NO_SHOP: PublishShop = {};
const NO_ATTRIBUTES: GameAttribute[] = [];

async function loadWarning() {
  const reminder = await getReminder();
  return reminder && insuranceNoticePage(reminder);
}

/** Everything that the step loads on opening, and the notices that it shows then. */
export function useGoodsLoads(info: WizardChoice) {
  const { lastId, goodsTypeId, dealType, isEdit = false, showRouteReselect = true } = info;
  const isMounted = useIsMounted();
  const qqLogin = useQQLoginCheck(info.gameId);
  const greeting = useGreeting({ loadWarning, startsWithSeller: true });
  const hasArrived = useRef(false);

  async function loadShop(options: CallOptions) {
    const shop = await getPublishShop(info, options);
    if (shop.ok && !isEdit && showRouteReselect) {
      const choice = { GameLastId: lastId, GoodsTypeId: goodsTypeOf(info), TransactionType: dealType };
      void addPublishHistory(choice);
    }
    return shop;
  }

  const shop = useLoad(async (options) => {
    if (hasArrived.current) return loadShop(options);
    hasArrived.current = true;
    // The notices come in turn: first the QQ login, then the form loads, then the greeting.
    if (isAccountProperty(info.goodsTypeProperty)) await qqLogin.check();
    const answer = await loadShop(options);
    if (isMounted()) void greeting.greet();
    return answer;
  });
  const stored = useLoad((options) => getEditShop(info, options), { enabled: isEdit });

  const isOfAccounts = isAccountDeal(dealType);
  const attributes = useLoad(
    async (options) => {
      const answer = await loadGameAttributes(goodsTypeId, options);
      // New goods can be published without the attributes. An edit would lose the options that depend on them.
      return isRefused(answer) && !isEdit ? { ok: true as const, data: NO_ATTRIBUTES } : answer;
    },
    { enabled: isOfAccounts },
  );

  // Loads refused attributes again. What has been entered meanwhile stays.
  useAutoRetry(() => attributes.data === NO_ATTRIBUTES, attributes.reload);

  const needed = [shop, ...(isEdit ? [stored] : []), ...(isOfAccounts ? [attributes] : [])];
  const terms = {
    info,
    shop: shop.data ?? NO_SHOP,
    /** The goods being edited. */
    stored: stored.data,
    attributes: attributes.data ?? NO_ATTRIBUTES,
  };
  return {
    ...terms,
    status: jointStatus(needed),
    /** Loads again what has failed. */
    retry() {
      for (const load of needed) if (load.status === 'failed') load.reload();
    },
    screenshotsBy: (entered: Entered) => screenshotsOf(terms, entered),
    prompt: usePublishPrompt(info),
    qqLogin,
    greeting,
  };
}

export type GoodsLoads = ReturnType<typeof useGoodsLoads>;
