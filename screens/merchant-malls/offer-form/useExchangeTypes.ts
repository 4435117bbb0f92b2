import { useState } from 'react';
import {
  EXCHANGE_ATTRIBUTE,
  type NamedAttributeValue,
  shopAttributesApi,
} from '#/core/api/goods/shopAttributes';
import { call } from '#/core/request/call';

interface Exchange {
  /** What may be chosen from, once the answer is there. */
  types: NamedAttributeValue[];
  chosen?: NamedAttributeValue;
  answer: Promise<NamedAttributeValue[]>;
}

const NONE: Exchange = { types: [], answer: Promise.resolve([]) };

/** A failure counts as none, and is not shown. */
async function load(TypeId: string) {
  const params = { TypeId, SubTypeId: '', AttributeName: EXCHANGE_ATTRIBUTE };
  const answer = await call(shopAttributesApi.named, params, { quiet: true });
  return (answer.ok && answer.data?.AttributeValueList) || [];
}

/** The ways to hand over the goods of a type, of which a new offer names one. */
export function useExchangeTypes() {
  const [exchange, setExchange] = useState(NONE);

  function loadFor(goodsTypeId: string) {
    const answer = load(goodsTypeId);
    setExchange({ types: [], answer });
    void answer.then((types) => setExchange((now) => (now.answer === answer ? { ...now, types } : now)));
  }

  return {
    ...exchange,
    loadFor,
    choose: (chosen: NamedAttributeValue) => setExchange((now) => ({ ...now, chosen })),
  };
}
