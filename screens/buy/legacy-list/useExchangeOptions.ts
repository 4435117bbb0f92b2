import { useState } from 'react';
import {
  EXCHANGE_ATTRIBUTE,
  type NamedAttributeValue,
  shopAttributesApi,
} from '#/core/api/goods/shopAttributes';
import { useLatest } from '#/core/hooks/useLatest';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { ALL } from './goods-type/typePath';

const ANY_WAY: NamedAttributeValue = { ValueId: 0, ValueIdentity: '', ValueName: ALL, Img: '' };

/** Without a goods type, the attribute is unknown. Only the option for all ways is offered. */
const UNKNOWN = { identify: '', options: [ANY_WAY] };
const NONE = { identify: '', options: [] };

/** The ways in which goods of the chosen type are handed over. */
export function useExchangeOptions() {
  const [attribute, setAttribute] = useState(UNKNOWN);
  const latest = useLatest();

  async function getExchange(TypeId: string | null | undefined, SubTypeId = '') {
    const isCurrent = latest.begin();
    if (!TypeId) return setAttribute(UNKNOWN);
    setAttribute((now) => ({ ...now, identify: '' }));
    const answer = await call(
      shopAttributesApi.named,
      { TypeId, SubTypeId, AttributeName: EXCHANGE_ATTRIBUTE },
      { quiet: true },
    );
    if (!isCurrent()) return;
    if (!answer.ok) ToastUtil.hideAllTips();
    if (!answer.ok || !answer.data?.AttributeValueList?.length) return setAttribute(NONE);
    setAttribute({
      identify: answer.data.TypeIdentity ?? '',
      options: [ANY_WAY, ...answer.data.AttributeValueList],
    });
  }

  return { ...attribute, getExchange };
}
