import { FormSheet, SheetButtons, SheetHeader } from '#/components/form/sheets/FormSheet';
import { useShowing } from '#/components/form/sheets/useShowing';
import { SpecialAttribute } from '#/core/api/form/codes';
import { onFirstTap } from '#/core/platform/gestures/doubleTap';
import { isFilled } from '#/core/validation/emptiness';
import { RoutePanes } from './RoutePanes';
import type { GameRouteOption } from './routeRules';
import { useRoute } from './useRoute';

interface FormRouteSelectorProps {
  visible: boolean;
  title: string;
  defaultTips?: string | null;
  gameId?: string;
  /** The index of the caller's row, which `onCompletion` gets back. */
  selectIndex?: number;
  /** With `ConfirmedRoute`, offers only a few servers, including the goods' own. The next three props name that one. */
  specialAttribute?: SpecialAttribute;
  qu?: string;
  lastId?: string;
  goodsTypeId?: string;
  /** No buttons: the choice on the last level is reported at once, and the parent closes the sheet. */
  compact?: boolean;
  onCompletion?: (text: string, selectIndex: number) => void;
  onReset?: () => void;
  onHiddeModal?: () => void;
}

type RouteChoiceProps = FormRouteSelectorProps & { hide: () => void };

/** Picks a game's server level by level, and reports the names joined by "/". */
export function FormRouteSelector(props: FormRouteSelectorProps) {
  const { visible, key, hide } = useShowing(props.visible, props.onHiddeModal);
  const RouteChoice = props.compact ? CompactChoice : ConfirmedChoice;
  return (
    <FormSheet
      visible={visible}
      label={props.title}
      tips={props.defaultTips}
      heightWithTips={520}
      onBackgroundTap={props.compact ? hide : undefined}
      onBackKey={hide}
    >
      <RouteChoice key={key} {...props} hide={hide} />
    </FormSheet>
  );
}

function ConfirmedChoice({
  title,
  gameId,
  selectIndex = 0,
  qu,
  lastId,
  goodsTypeId,
  hide,
  ...props
}: RouteChoiceProps) {
  const confirmsGoods = Number(props.specialAttribute) === SpecialAttribute.ConfirmedRoute;
  const route = useRoute({
    gameId: gameId ?? '',
    enabled: isFilled(gameId),
    confirmation: confirmsGoods ? { qu, lastId, goodsTypeId } : undefined,
  });

  function reset() {
    route.reset();
    props.onReset?.();
  }

  function confirm() {
    hide();
    props.onCompletion?.(route.text, selectIndex);
  }

  return (
    <>
      <SheetHeader title={title} ruled onClose={hide} />
      <RoutePanes
        route={route}
        look="list"
        onPressLevel={route.openLevel}
        onPressOption={onFirstTap(route.choose)}
      />
      <SheetButtons outlined={['重置', reset]} filled={['确定', confirm]} />
    </>
  );
}

function CompactChoice({ title, gameId, selectIndex = 0, onCompletion }: RouteChoiceProps) {
  const route = useRoute({ gameId: gameId ?? '', enabled: isFilled(gameId) });
  const choose = onFirstTap((option: GameRouteOption) => {
    const text = route.choose(option);
    if (text !== undefined) onCompletion?.(text, selectIndex);
  });
  return (
    <>
      <SheetHeader title={title} ruled />
      <RoutePanes route={route} look="pills" onPressLevel={route.openLevel} onPressOption={choose} />
    </>
  );
}
