import { AttributeRow } from '#/components/form/publish/rows/AttributeRow';
import type { PublishEntry } from '#/components/form/publish/usePublishEntry';
import { isReminder } from '#/core/publish/attributes';
import { SectionTitle } from './SectionTitle';

interface GoodsSectionProps {
  form: Pick<PublishEntry, 'shop' | 'draft'>;
  leavingClears?: boolean;
}

/** The attributes by which buyers filter the goods. The amounts follow under the same title, as they have none. */
export function GoodsSection({ form, leavingClears }: GoodsSectionProps) {
  const fields = form.shop.GoodsAttributesList ?? [];
  if (fields.length === 0) return null;
  return (
    <>
      <SectionTitle title="商品信息" />
      {fields.map(
        (field, row) =>
          !isReminder(field) && (
            <AttributeRow
              key={field.TypeId}
              form={form}
              field={field}
              row={row}
              leavingClears={leavingClears}
            />
          ),
      )}
    </>
  );
}
