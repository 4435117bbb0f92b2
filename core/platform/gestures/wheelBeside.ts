/** Only a wide browser window needs this. */
export function followWheelBeside() {}
