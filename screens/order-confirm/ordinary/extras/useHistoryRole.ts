/*
 * Keeps the role in use and whether the sheet is open. A choice closes the sheet, then writes the
 * role into each role field of the store; while a role is in use, `hides` tells the form to leave
 * those fields out.
 */
import { useState } from 'react';
import type { FormStore } from '#/components/form/formStore';
import { SpecialAttribute } from '#/core/api/form/codes';
import type { FormRecord } from '#/core/forms/records';

const NO_ROLE = '不使用';

const isRoleField = (field: FormRecord) =>
  [SpecialAttribute.Role, SpecialAttribute.RoleRepeat].includes(Number(field.SpecialAttribute));

/** Fills the form's role rows with the role of an earlier order. No service lists such roles yet. */
export function useHistoryRole(store: FormStore, roles: readonly string[] = []) {
  const [visible, setVisible] = useState(false);
  const [inUse, setInUse] = useState(NO_ROLE);
  const dataList = [NO_ROLE, ...roles];

  function selectHistoryShRole(index: number) {
    const role = dataList[index] ?? NO_ROLE;
    setVisible(false);
    setInUse(role);
    for (const [row, field] of store.records().entries()) {
      // The first entry clears the field, because its label would otherwise be entered as a role
      // name.
      if (isRoleField(field)) store.setValue(row, index === 0 ? '' : role);
    }
  }

  return {
    open: () => setVisible(true),
    hides: (field: FormRecord) => inUse !== NO_ROLE && isRoleField(field),
    sheet: { visible, name: '历史收货角色', dataList, selectHistoryShRole },
  };
}
