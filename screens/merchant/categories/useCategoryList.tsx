import { useEffect } from 'react';
import { InQuestion } from '#/components/dialogs/InQuestion';
import { useDecision } from '#/components/dialogs/useDecision';
import type { GameInfoListEntry } from '#/core/api/game/gameInfo';
import { type MerchantRange, merchantRangesApi } from '#/core/api/merchant/ranges';
import { appEvents } from '#/core/events/appEvents';
import { isPartPage } from '#/core/hooks/endRules';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { useLoad } from '#/core/hooks/useLoad';
import { usePagedList } from '#/core/hooks/usePagedList';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { joinGameInfo } from '#/core/queries/gameInfo';
import { getMerchantInfo } from '#/core/queries/merchantInfo';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { isFilled } from '#/core/validation/emptiness';
import { categoryNamesOf } from '#/screens/merchant/parts/categoryNames';
import { useSettledReload } from '#/screens/merchant/parts/useSettledReload';

const PAGE_SIZE = 10;

const FEE_IS_LOST = '撤销后，技术服务费不予退还，再次申请此类目需要重新支付技术服务费！';

type ApprovedCategory = MerchantRange & ReturnType<typeof categoryNamesOf>;

export function useCategoryList(MerchantType: string | number) {
  const list = usePagedList<ApprovedCategory>({
    key: MerchantType,
    keyOf: ({ Id }) => Id,
    async load(PageIndex, { options }) {
      const query = { PageSize: PAGE_SIZE, PageIndex, MerchantType };
      const page = await call(merchantRangesApi.list, query, options);
      if (!page.ok) return page;
      const ranges = page.data?.PageResult ?? [];
      const name = (range: MerchantRange, entry: GameInfoListEntry) => ({
        ...range,
        ...categoryNamesOf(entry),
      });
      return {
        ...(await joinGameInfo(ranges, name, options)),
        ended: isPartPage(ranges, PAGE_SIZE),
        // An empty page may fill up later, so it is loaded again.
        next: ranges.length > 0 ? PageIndex + 1 : PageIndex,
      };
    },
  });
  const info = useLoad((options) => getMerchantInfo(MerchantType, options), { key: MerchantType });
  const isMounted = useIsMounted();
  const decide = useDecision();
  const reloadSoon = useSettledReload(list.reload);
  useEffect(() => () => appEvents.emit('merchantManagerCenter'), []);

  const getCancelApply = useSubmitLock(async (_, { Id, name, ServiceCharge }: ApprovedCategory) => {
    const isSure = await decide({
      title: '您确定要撤销此经营类目吗？',
      message: isFilled(ServiceCharge) ? FEE_IS_LOST : undefined,
      about: <InQuestion title={name} />,
    });
    if (!isSure) return;
    if (list.currentRows().length === 1) return ToastUtil.showText('请至少保留一个经营类目');
    const revoked = await call(merchantRangesApi.remove, { ListId: Id, MerchantType });
    // This list has closed, and the merchant centre has already counted the categories: let it count again.
    if (!isMounted()) return appEvents.emit('merchantManagerCenter');
    if (!revoked.ok) return list.reload();
    ToastUtil.showText('所选经营类目已撤销');
    list.setRows((rows) => rows.filter((row) => row.Id !== Id));
    reloadSoon();
  });

  return { list, getCancelApply, hasNews: info.data?.IsNewAppendBusinessCategoryStatus === true };
}
