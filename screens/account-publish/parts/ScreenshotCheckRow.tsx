import { FormSwitcher } from '#/components/form/publish/inputs/FormSwitcher';
import { useShowTip } from '#/components/form/publish/page/TipAlert';
import type { PublishShop } from '#/core/api/goods/publishing';
import { ACCOUNT_TIPS } from './tips';

interface ScreenshotCheckRowProps {
  shop: PublishShop;
  isOn?: boolean;
  editable?: boolean;
  turn?: (on: boolean) => void;
}

/** Whether customer service logs in to the account and takes pictures that buyers can trust. */
export function ScreenshotCheckRow({ shop, isOn = true, editable, turn }: ScreenshotCheckRowProps) {
  const showTip = useShowTip();
  return (
    <FormSwitcher
      title="截图认证"
      open={isOn}
      editable={editable}
      serviceFee={shop.ScreenShotSxf}
      showTipsIcon
      tapDefaultTips={() => showTip(ACCOUNT_TIPS.screenshotCheck)}
      switcherChanged={turn}
    />
  );
}
