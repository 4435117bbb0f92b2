import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { Animated } from 'react-native';
import { useGlide } from '#/core/hooks/useGlide';

interface CaretProps {
  open: boolean;
  color: string;
  size?: number;
}

/** An arrow that points down, or up while `open` is true. */
export function Caret({ open, color, size = 12 }: CaretProps) {
  const turn = useGlide(open ? 1 : 0);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '180deg'] });
  return (
    <Animated.View style={{ transform: [{ rotate }] }}>
      <ChevronDown size={size} color={color} strokeWidth={2.4} />
    </Animated.View>
  );
}
