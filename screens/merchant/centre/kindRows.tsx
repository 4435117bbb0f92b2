// The rows that only some kinds of merchant have.
import { usePublishGate } from '#/components/dialogs/usePublishGate';
import { LinkRow } from '#/components/layout/LinkRow';
import type { MerchantInfo } from '#/core/api/merchant/merchantInfo';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { passLoginGate, runSellGate } from '#/core/navigation/gates';
import { returnOrPush } from '#/core/navigation/navigate';
import type { OfferList } from './kinds';

export function GetMerchantType({ offers: { label, route, title } }: { offers: OfferList }) {
  return <LinkRow title={label} onPress={() => returnOrPush(route, title)} />;
}

export function SetGreetingView({ info: { Greetings } }: { info: MerchantInfo }) {
  return (
    <LinkRow
      title="设置招呼语"
      onPress={() => returnOrPush('MerchantSetGreeting', '设置招呼语', { content: Greetings })}
    />
  );
}

/** Leads to "Sell", or tells a merchant who may not publish why. */
export function GetPublishView() {
  const { showFreeze } = usePublishGate();
  const publish = useSubmitLock((isStillThere) =>
    runSellGate(showFreeze, { isStillThere, passLogin: passLoginGate }),
  );

  return <LinkRow title="发布商品" onPress={publish} />;
}
