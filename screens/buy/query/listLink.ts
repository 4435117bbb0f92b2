// The presets with which links and other screens open a goods list.

const UNSET = 'n';
const ALL_CHILDREN = '0';

const fieldsOf = (text: string | undefined, separator: string) =>
  text && text !== UNSET ? String(text).split(separator) : [];

/** "12-34": the `Identtify` of a goods type, then that of its child type. */
export function parseShopType(shopType: string | undefined) {
  const [type, child] = fieldsOf(shopType, '-');
  const hasAllChildren = child === ALL_CHILDREN;
  return { type, child: child && !hasAllChildren ? child : undefined, hasAllChildren };
}

/** The `Identify` of each place on the route, top level first. Unless `isLastLy`, the last part names no place. */
export function parseGameRoute(gameRoute: string | undefined, isLastLy: boolean) {
  const parts = fieldsOf(gameRoute, '-');
  return isLastLy ? parts : parts.slice(0, -1);
}

/** "deal-min-max-code,code-attribute:value,value;attribute:value", with "n" for a field that is not set. */
export function parseAdvancedFilter(advancedFilter: string | undefined) {
  const [deal = '', MinPrice = '', MaxPrice = '', codes, attributeList] = fieldsOf(advancedFilter, '-').map(
    (field) => (field === UNSET ? '' : field),
  );
  const attributes = fieldsOf(attributeList, ';').flatMap((entry) => {
    const [identify, values] = entry.split(':');
    return identify && values ? [[identify, values.split(',')] as const] : [];
  });

  return {
    deal,
    price: { MinPrice, MaxPrice },
    securityCodes: fieldsOf(codes, ',').filter(Boolean),
    attributes: attributes.length > 0 ? Object.fromEntries(attributes) : undefined,
  };
}
