import { FundClass, fundInfoApi } from '#/core/api/newpay/fundInfo';
import { call } from '#/core/request/call';
import { BalanceRecordItem } from './fundRows';
import { Ledger } from './Ledger';

export function BalanceRecord() {
  return (
    <Ledger
      tabs={{ income: '余额收入', expense: '余额支出' }}
      getList={(page, InOut, options) =>
        call(fundInfoApi.ledger, { ...page, Classify: FundClass.Balance, InOut, Type: 0 }, options)
      }
      renderRow={(row, toggle) => <BalanceRecordItem row={row} onToggle={toggle} />}
    />
  );
}
