/** A browser draws every screen in the order of the stack. */
export const holdModal = () => false;

export const presentInOrder = undefined;
