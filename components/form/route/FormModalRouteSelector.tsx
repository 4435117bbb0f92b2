import { FormSheet, SheetHeader } from '#/components/form/sheets/FormSheet';
import { useShowing } from '#/components/form/sheets/useShowing';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { RoutePanes } from './RoutePanes';
import type { GameRouteOption } from './routeRules';
import { useRoute } from './useRoute';

const THROTTLE_MS = 1500;

interface FormModalRouteSelectorProps {
  visible: boolean;
  title: string;
  defaultTips?: string | null;
  gameId?: string;
  sectionIndex?: number;
  rowIndex?: number;
  /** The sheet stays open until `visible` is false. */
  onCompletion?: (text: string, sectionIndex: number, rowIndex: number) => void;
  onHiddeModal?: () => void;
}

/** The server chooser of the publish screens: the choice on the last level completes the route. */
export function FormModalRouteSelector(props: FormModalRouteSelectorProps) {
  const { visible, key, hide } = useShowing(props.visible, props.onHiddeModal);
  return (
    <FormSheet
      visible={visible}
      label={props.title}
      tips={props.defaultTips}
      heightWithTips={520}
      onBackgroundTap={hide}
      onBackKey={hide}
    >
      <SheetHeader title={props.title} ruled />
      <Choice key={key} {...props} />
    </FormSheet>
  );
}

function Choice({ gameId = '', sectionIndex = 0, rowIndex = 0, onCompletion }: FormModalRouteSelectorProps) {
  const route = useRoute({ gameId, keepsLaterChoices: true });
  const onPressLevel = useThrottledPress(route.openLevel, THROTTLE_MS);
  const onPressOption = useThrottledPress((option: GameRouteOption) => {
    const text = route.choose(option);
    if (text !== undefined) onCompletion?.(text, sectionIndex, rowIndex);
  }, THROTTLE_MS);

  return <RoutePanes route={route} look="pills" onPressLevel={onPressLevel} onPressOption={onPressOption} />;
}
