import { get, service } from '#/core/api/service';

export enum MenuType {
  Home = '6',
  Mine = '105',
}

export interface MenuEntry {
  Icon?: string;
  Name?: string;
  Url?: string;
}

/** Home's rows are entries themselves; those of the Mine tab are groups of entries. */
export interface MenuGroup extends MenuEntry {
  Children?: MenuEntry[];
}

export const menusApi = service('menu', {
  list: get<{ type: MenuType; top?: number }, MenuGroup[] | null>('/Api/Menu/GetMenus'),
});
