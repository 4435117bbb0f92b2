import { useState } from 'react';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { LinkRow } from '#/components/layout/LinkRow';
import { Page } from '#/components/layout/Page';
import { RuledCard } from '#/components/layout/RuledCard';
import { MerchantType } from '#/core/api/merchant/merchantInfo';
import { space } from '#/core/constants/theme';
import { returnOrPush } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { openCategories, openExit } from '#/screens/merchant/parts/merchantScreens';
import { DiaLogWithInput } from './DiaLogWithInput';
import { GetMerchantType, GetPublishView, SetGreetingView } from './kindRows';
import { hasOpenStatus, offerListOf, publishesGoods } from './kinds';
import { StatusRow } from './StatusRow';
import { useMerchantCentre } from './useMerchantCentre';
import { Welcome } from './Welcome';

/** The tab "商家警告" of the site messages. */
const WARNINGS_TAB = 3;

/** Where a merchant of one kind looks after the business. */
export function MerchantManagerCenter({ route }: ScreenProps<'MerchantManagerCenter'>) {
  useHeaderMenu();
  const kind = Number(route.params.merchantType);
  const centre = useMerchantCentre(kind);
  const { info } = centre;
  const [isPayingIn, setPayingIn] = useState(false);
  const offers = offerListOf(kind);

  return (
    <Page scroll>
      <Welcome info={info} onRetry={centre.hasFailed ? centre.reload : undefined} />
      <RuledCard inset={space.md}>
        {hasOpenStatus(kind) && <StatusRow info={info} onSwitch={centre.switchOpenStatus} />}
        {offers && <GetMerchantType offers={offers} />}
        <LinkRow
          title="保证金余额"
          value={centre.deposit}
          onPress={() => returnOrPush('BalanceRecord', '余额记录')}
        />
        {kind === MerchantType.Receiving && (
          <LinkRow
            title="收货流量包"
            value={`${centre.packetCount}个可用`}
            onPress={() => returnOrPush('MerchantFlowPacket', '收货流量包')}
          />
        )}
        {info.IsRecycleMerchant && <SetGreetingView info={info} />}
        {publishesGoods(kind, info.IsRecycleMerchant) && <GetPublishView />}
        {kind === MerchantType.Mall && (
          <LinkRow
            title="获准经营类目"
            value={String(centre.categoryCount)}
            isDue={info.IsNewAppendBusinessCategoryStatus}
            onPress={() => openCategories(kind)}
          />
        )}
        <LinkRow title="补交保证金" onPress={() => setPayingIn(true)} />
        <LinkRow
          title="被警告次数"
          value={String(info.WarnCount ?? '')}
          onPress={() => returnOrPush('SystemMessage', '系统消息', { selectIndex: WARNINGS_TAB })}
        />
        <LinkRow title="商家到期时间" value={info.ExpireDate} />
        <LinkRow title="退出商家" isDue={info.IsNewExitStatus} onPress={() => openExit(kind)} />
      </RuledCard>
      <DiaLogWithInput
        visible={isPayingIn}
        left="取消"
        right="立即支付"
        cancelClick={() => setPayingIn(false)}
        sureClick={(amount) => {
          setPayingIn(false);
          centre.appendDeposit(amount);
        }}
      />
    </Page>
  );
}
