import type { ComponentType } from 'react';

/**
 * A screen that starts over when, while open, it is handed other goods: nothing that it has loaded or that was entered
 * for the former ones may go out with them.
 */
export const startingOver = <Props extends { route: { params: object } }>(Screen: ComponentType<Props>) =>
  function StartingOver(props: Props) {
    return <Screen key={JSON.stringify(props.route.params)} {...props} />;
  };
