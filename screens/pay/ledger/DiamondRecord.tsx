import { FundClass, fundInfoApi } from '#/core/api/newpay/fundInfo';
import { call } from '#/core/request/call';
import { DiamondRecordItem } from './fundRows';
import { Ledger } from './Ledger';

export function DiamondRecord() {
  return (
    <Ledger
      tabs={{ income: '钻石收入', expense: '钻石支出' }}
      getList={(page, InOut, options) =>
        call(fundInfoApi.ledger, { ...page, Classify: FundClass.Diamonds, InOut, Type: 0 }, options)
      }
      renderRow={(row, toggle) => <DiamondRecordItem row={row} onToggle={toggle} />}
    />
  );
}
