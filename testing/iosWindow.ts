import { screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';

/** A test that runs only on iOS. */
export const testOnIos = Platform.OS === 'ios' ? test : test.skip;

const ancestors = ({ parent }: ReactTestInstance): ReactTestInstance[] =>
  parent ? [parent, ...ancestors(parent)] : [];

const isHost = ({ type }: ReactTestInstance, name: string) => String(type) === name;

/**
 * The native view that holds the overlay around a text. If it is another view than before, iOS has added it anew. The
 * overlay is then above everything.
 */
export function holderOf(text: string) {
  const above = ancestors(screen.getByText(text));
  const overlay = above.findIndex((view) => isHost(view, 'RNSFullWindowOverlay'));
  return above.slice(overlay).find((view) => isHost(view, 'View') && view.props.collapsable === false);
}

/** The screens that iOS presents as modals, lowest first. */
export const presentedScreens = () =>
  screen.UNSAFE_root.findAll((view) => isHost(view, 'RNSModalScreen')).map(
    ({ props }) => String(props.screenId).split('-')[0],
  );
