import { NOT_CHOSEN } from '#/core/forms/fieldTypes';
import { useUntilRedraw } from '#/core/hooks/useUntilRedraw';
import { TickSheet } from './TickSheet';

interface BottomSelectviewProps {
  visible: boolean;
  data: readonly string[];
  title?: string;
  defaultSelect?: number;
  defaultTips?: string | null;
  /** The caller's row, handed back. */
  selectIndex?: number;
  /** A tap on the background reports too: the ticked text, or none. Keep the value when none comes. */
  selectComplete?: (text: string | undefined, selectIndex: number) => void;
  /** Never called, since every way out reports. */
  selectCancel?: () => void;
}

/** A list with a tick on the chosen text. It never closes itself. */
export function BottomSelectview(props: BottomSelectviewProps) {
  const { data, title = '', selectIndex = 0 } = props;
  const [ticked, setTicked] = useUntilRedraw(props, props.defaultSelect ?? NOT_CHOSEN);

  function report(index: number) {
    setTicked(index);
    props.selectComplete?.(data[index], selectIndex);
  }

  return (
    <TickSheet
      visible={props.visible}
      title={title}
      tips={props.defaultTips}
      options={data}
      ticked={ticked}
      onPress={report}
      onBackgroundTap={() => report(ticked)}
    />
  );
}
