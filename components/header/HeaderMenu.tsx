import { useState } from 'react';
import { CommonMenus } from './CommonMenus';
import { CommonMoreRightButton } from './CommonMoreRightButton';

interface HeaderMenuProps {
  tintColor?: string;
  /** The menu's top, when it is not the header's lower edge. */
  customTop?: number;
}

/** The more button with its menu, for a screen that draws its own header. Others call `useHeaderMenu`. */
export function HeaderMenu({ tintColor, customTop }: HeaderMenuProps) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <CommonMoreRightButton tintColor={tintColor} showMenus={() => setOpen(true)} />
      <CommonMenus
        visible={isOpen}
        isCustomTop={customTop !== undefined}
        customTop={customTop}
        closeClick={() => setOpen(false)}
      />
    </>
  );
}
