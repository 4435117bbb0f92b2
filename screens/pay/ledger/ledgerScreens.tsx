import { FundClass, fundInfoApi } from '#/core/api/newpay/fundInfo';
import { growthApi } from '#/core/api/newuser/growth';
import { pointsApi } from '#/core/api/point/points';
import { call } from '#/core/request/call';
import { BalanceRecordItem, DiamondRecordItem } from './fundRows';
import { Ledger } from './Ledger';
import { FreezeMoneyItem, GrowthItem, IntegralRecordItem } from './plainRows';

const JUMP = { delayMs: 200, animated: false };
const GLIDE = { delayMs: 500, animated: true };

export function BalanceRecord() {
  return (
    <Ledger
      tabs={{ income: '余额收入', expense: '余额支出' }}
      getList={(page, InOut) =>
        call(fundInfoApi.ledger, { ...page, Classify: FundClass.Balance, InOut, Type: 0 })
      }
      toTop={JUMP}
      renderRow={(row, toggle) => <BalanceRecordItem row={row} onToggle={toggle} />}
    />
  );
}

export function DiamondRecord() {
  return (
    <Ledger
      tabs={{ income: '钻石收入', expense: '钻石支出' }}
      getList={(page, InOut) =>
        call(fundInfoApi.ledger, { ...page, Classify: FundClass.Diamonds, InOut, Type: 0 })
      }
      toTop={JUMP}
      renderRow={(row, toggle) => <DiamondRecordItem row={row} onToggle={toggle} />}
    />
  );
}

export function FreezeMoneyList() {
  return (
    <Ledger
      getList={(page) => call(fundInfoApi.frozen, page)}
      renderRow={(row) => <FreezeMoneyItem row={row} />}
    />
  );
}

export function IntegralRecord() {
  return (
    <Ledger
      tabs={{ income: '获得积分', expense: '使用积分' }}
      getList={(page, PointType) => call(pointsApi.ledger, { ...page, PointType })}
      toTop={GLIDE}
      renderRow={(row) => <IntegralRecordItem row={row} />}
    />
  );
}

export function GrowthRecord() {
  return (
    <Ledger
      tabs={{ income: '获得成长值', expense: '扣除成长值' }}
      getList={(page, Type) => call(growthApi.ledger, { ...page, Type })}
      toTop={JUMP}
      renderRow={(row) => <GrowthItem row={row} />}
    />
  );
}
