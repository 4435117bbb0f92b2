import dayjs from 'dayjs';
import type { PriceReductionRequest } from '#/core/api/order/priceReductions';
import { timeDifference } from '#/core/dates/spans';

const toMinute = (time: string) => dayjs(time).startOf('minute').toDate();

/** The whole time for which a request is valid, not what is left of it. */
export function validityOf({
  CreateDate,
  ExpireDate,
}: Pick<PriceReductionRequest, 'CreateDate' | 'ExpireDate'>) {
  const { days } = timeDifference(toMinute(CreateDate), toMinute(ExpireDate));
  return Number.isNaN(days) ? undefined : `${days}天`;
}
