import type { ComponentType } from 'react';

/**
 * Remounts a screen that is opened for other goods while it is still open. Otherwise, data of the former goods could be
 * sent with the new ones.
 */
export const startingOver = <Props extends { route: { params: object } }>(Screen: ComponentType<Props>) =>
  function StartingOver(props: Props) {
    return <Screen key={JSON.stringify(props.route.params)} {...props} />;
  };
