import { useState } from 'react';
import { CommonMenus } from './CommonMenus';
import { CommonMoreRightButton } from './CommonMoreRightButton';

/** The more button with its menu, for a screen that draws its own header. Others call `useHeaderMenu`. */
export function HeaderMenu({ tintColor }: { tintColor?: string }) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <CommonMoreRightButton tintColor={tintColor} showMenus={() => setOpen(true)} />
      <CommonMenus visible={isOpen} closeClick={() => setOpen(false)} />
    </>
  );
}
