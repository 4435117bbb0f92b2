/** A browser draws every screen in the order of the stack. */
export const hasModal = () => false;

export const presentInOrder = undefined;
