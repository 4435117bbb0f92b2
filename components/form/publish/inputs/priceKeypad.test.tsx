import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { OrderDealType } from '#/core/api/order/codes';
import { ChargeType, feesApi, SaleService } from '#/core/api/order/fees';
import { usePriceKeypad } from '#/core/publish/usePriceKeypad';
import { render } from '#/testing/render';
import { sandbox } from '#/testing/sandbox';
import { expectTexts, fill, tap } from '#/testing/steps';
import { passTime } from '#/testing/time';
import { FormCoinPriceInput } from './FormCoinPriceInput';

/** Longer than the pause between two fee queries. */
const PAUSE_MS = 750;
const HIGHEST = 5000;

interface HostProps {
  stored?: string;
  dealType?: number;
  amount?: number;
  onFee?: (fee: number | undefined) => void;
}

/** A form with a highest price. */
function Host({ stored = '', dealType = OrderDealType.ServiceDelivery, amount, onFee }: HostProps) {
  const [price, setPrice] = useState(stored);
  const [isOpen, setOpen] = useState(false);
  const keypad = usePriceKeypad({
    money: price,
    amount,
    lastId: 's',
    goodsTypeId: 't',
    dealType,
    addedServices: [SaleService.Deposit, SaleService.AssignedBuyer],
    onEndEditing(text) {
      setPrice(text && Math.min(Number(text), HIGHEST).toFixed(2));
      setOpen(false);
    },
    passServiceFee: onFee,
  });
  return (
    <>
      <Text onPress={() => setOpen(true)}>{`售价${price}`}</Text>
      <FormCoinPriceInput
        visible={isOpen}
        keypad={keypad}
        business={amount ? 'gameCoin' : 'equipments'}
        unitName="金"
        recommendScale={amount && 0.005}
        publishShop={{ MinShopPrice: 10 }}
        goToFeeCalculate={() => {}}
      />
    </>
  );
}

async function open(price = '售价') {
  fireEvent.press(screen.getByText(price));
  await passTime(250);
}

const asked = () => sandbox.calls(feesApi.fee).map(({ body }) => body);

beforeEach(() => jest.useFakeTimers());

test('a burst of typing asks once, for the last price and all that the seller adds to the sale', async () => {
  const onFee = jest.fn();
  render(<Host dealType={OrderDealType.SellerDelivery} onFee={onFee} />);
  await open();
  expect(screen.getByPlaceholderText('最低10.00元')).toBeOnTheScreen();
  await passTime(PAUSE_MS);
  for (const text of ['1', '10', '100']) fill('价格', text);
  await passTime(PAUSE_MS);

  const { None, Deposit, AssignedBuyer } = SaleService;
  expect(asked()).toEqual([
    {
      LastId: 's',
      GameGoodsTypeId: 't',
      ChargeType: ChargeType.SellerDelivery,
      AddedServiceType: [None, Deposit, AssignedBuyer],
      OrderMoney: '100',
    },
  ]);
  expect(onFee.mock.calls).toEqual([[6]]);
  expectTexts('手续费大约 6.00元 以最终交易结果为准');

  fill('价格', '');
  await passTime(PAUSE_MS);
  expectTexts('手续费大约 0.00元 以最终交易结果为准');
  expect(onFee).toHaveBeenCalledTimes(1);
});

test('a price that is corrected to the former one gets its fee again', async () => {
  const onFee = jest.fn();
  render(<Host stored="5000.00" onFee={onFee} />);
  await passTime(PAUSE_MS);
  await open('售价5000.00');
  fill('价格', '6000');
  await passTime(PAUSE_MS);
  fireEvent.press(screen.getByTestId('overlay-mask'));
  await passTime(PAUSE_MS);
  expect(asked()).toMatchObject(['5000.00', '6000', '5000.00'].map((OrderMoney) => ({ OrderMoney })));
  expect(onFee.mock.lastCall).toEqual([250]);
  await open('售价5000.00');
  expect(screen.getByLabelText('价格', { exact: true })).toHaveProp('value', '5000.00');
});

test('a late fee of an earlier price is dropped', async () => {
  const onFee = jest.fn();
  render(<Host onFee={onFee} />);
  await open();
  const release = sandbox.hold(feesApi.fee);
  fill('价格', '1000');
  await passTime(PAUSE_MS);
  fill('价格', '100');
  await passTime(PAUSE_MS);
  release();
  await passTime(PAUSE_MS);
  expect(asked()).toMatchObject([{ OrderMoney: '1000' }, { OrderMoney: '100' }]);
  expect(onFee.mock.calls).toEqual([[5]]);
});

test('the recommended ratio prices the coins and ends the editing', async () => {
  render(<Host amount={1000} />);
  await open();
  expectTexts('推荐比例：1元=200.0000金，1金=0.0050元 ');
  fill('1元 =', '250');
  expect(screen.getByLabelText('1金 =')).toHaveProp('value', '0.0040');
  tap('button', '使用');
  await passTime(PAUSE_MS);
  expectTexts('售价5.00');
  expect(screen.queryByText('价格')).toBeNull();
});
