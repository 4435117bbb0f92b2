import { FundClass, fundInfoApi } from '#/core/api/newpay/fundInfo';
import { growthApi } from '#/core/api/newuser/growth';
import { pointsApi } from '#/core/api/point/points';
import { ThemeColor } from '#/core/constants/colors';
import { saveNumber } from '#/core/money/format';
import { call } from '#/core/request/call';
import { signedChange, withoutSeconds } from './changes';
import { FundRow } from './FundRow';
import { Ledger } from './Ledger';
import { PlainRow } from './PlainRow';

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
      renderRow={(row, toggle) => <FundRow row={row} plainStates={['成功', '处理中']} onToggle={toggle} />}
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
      renderRow={(row, toggle) => <FundRow row={row} plainStates={['成功']} onToggle={toggle} />}
    />
  );
}

export function FreezeMoneyList() {
  return (
    <Ledger
      getList={(page) => call(fundInfoApi.frozen, page)}
      renderRow={({ Price, Remark, LType, CreateDate }) => (
        <PlainRow
          figure={{ text: saveNumber(Price, 2), color: ThemeColor }}
          remark={Remark}
          note={LType}
          time={withoutSeconds(CreateDate)}
        />
      )}
    />
  );
}

export function IntegralRecord() {
  return (
    <Ledger
      tabs={{ income: '获得积分', expense: '使用积分' }}
      getList={(page, PointType) => call(pointsApi.ledger, { ...page, PointType })}
      toTop={GLIDE}
      renderRow={(row) => (
        <ScoreRow change={row.Point} left={row.TotalPoint} remark={row.Remark} time={row.CreateTime} />
      )}
    />
  );
}

export function GrowthRecord() {
  return (
    <Ledger
      tabs={{ income: '获得成长值', expense: '扣除成长值' }}
      getList={(page, Type) => call(growthApi.ledger, { ...page, Type })}
      toTop={JUMP}
      renderRow={(row) => (
        <ScoreRow
          change={row.GrowthValue}
          left={row.DepositValue}
          remark={row.Remark}
          time={row.RecordTime}
        />
      )}
    />
  );
}

interface ScoreRowProps {
  change?: number;
  left?: number;
  remark?: string;
  time?: string;
}

function ScoreRow({ change, left, remark, time }: ScoreRowProps) {
  return (
    <PlainRow
      figure={signedChange(change ?? 0)}
      remark={remark}
      remarkLines={1}
      note={`剩余${left ?? 0}`}
      time={time?.replaceAll('-', '.')}
    />
  );
}
