import { type TradeStep, TradeSteps } from '#/screens/goods-detail/parts/TradeSteps';
import { type Measured, Section } from './Section';

const STEPS: TradeStep[] = [
  { name: '选择商品', describe: '选择心仪的商品，填写收货信息。' },
  { name: '支付订单', describe: '在规定时间内完成付款。' },
  { name: '等待收货', describe: '等待客服（寄售、帐号）或卖家（担保）发货。' },
  { name: '确认收货', describe: '发货后买家查看收货结果，有问题及时联系客服。' },
  { name: '交易成功', describe: '平台将货款转账给卖家，别忘了给客服和卖家好评哦。' },
];

export function TradeFlowSection({ ref }: Measured) {
  return (
    <Section ref={ref} title="交易流程">
      <TradeSteps steps={STEPS} dashed />
    </Section>
  );
}
