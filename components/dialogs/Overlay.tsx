import { memo, type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import {
  Animated,
  Easing,
  Keyboard,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { AboveKeyboard } from '#/components/layout/AboveKeyboard';
import { CommonMaskColor } from '#/core/constants/colors';
import { hasNativeDriver } from '#/core/constants/theme';
import { useScreenFocused } from '#/core/navigation/useScreenFocused';
import { useReducedMotion } from '#/core/platform/appearance/reducedMotion';
import { useBackKey } from '#/core/platform/backKey';
import { device } from '#/core/platform/device';
import { Layer } from './Layer';
import { MOTIONS, type Motion } from './motions';

const ENTER_MS = 220;
const LEAVE_MS = 160;

/** What every dialog, sheet and drop-down takes. */
export interface OverlayControls {
  visible: boolean;
  /** Asked for by the back key and the mask. Without it only the owner's buttons lead out. */
  onClose?: () => void;
  /** Replaces what a tap on the mask does; `null` makes it do nothing. */
  onMaskPress?: (() => void) | null;
  maskColor?: string;
  /** Covers only the view that it stands in, and leaves what lies beside that in use. */
  inPlace?: boolean;
  children?: ReactNode;
}

interface OverlayProps extends OverlayControls {
  /** The dialog's accessible name. */
  label: string;
  motion?: Motion;
  /** Leaves the screen above this line undimmed; the content starts there. */
  top?: number;
  /** Places the panel in the window. */
  layout?: StyleProp<ViewStyle>;
  /** The panel that moves. */
  style?: StyleProp<ViewStyle>;
}

/**
 * The base of everything that stands over a screen. Its content is mounted only while it shows,
 * and it steps aside while another screen covers its own: state that must last belongs to the owner.
 */
export function Overlay(props: OverlayProps) {
  const isFocused = useScreenFocused();
  const [isPresent, setPresent] = useState(false);
  if (props.visible && isFocused && !isPresent) setPresent(true);
  if (!isFocused && isPresent) setPresent(false);

  return isPresent ? <PresentOverlay {...props} onGone={() => setPresent(false)} /> : null;
}

function PresentOverlay({
  visible,
  label,
  onClose,
  onMaskPress = onClose,
  maskColor = CommonMaskColor,
  motion = 'fade',
  top = 0,
  inPlace,
  layout,
  style,
  children,
  onGone,
}: OverlayProps & { onGone: () => void }) {
  const progress = usePresence(visible, motion === 'none', onGone);
  const isStill = useReducedMotion() && motion !== 'none';
  // No Tab key reaches the mask, so in a browser Escape takes its place where the back key has nothing to do.
  const leave = onClose ?? (device.os === 'web' ? onMaskPress : undefined);
  const onBack = () => {
    if (visible) leave?.();
  };
  useBackKey(visible, onBack);
  const Frame = inPlace ? Region : Layer;

  return (
    <Frame label={label} isLeaving={!visible} onBack={onBack}>
      <View
        // VoiceOver's escape reaches only a native view.
        collapsable={false}
        aria-hidden={!visible}
        onAccessibilityEscape={onBack}
        style={[styles.window, !visible && styles.leaving]}
      >
        <Animated.View
          style={[StyleSheet.absoluteFill, { top, backgroundColor: maskColor, opacity: progress }]}
        />
        <Pressable
          testID="overlay-mask"
          accessible={false}
          tabIndex={-1}
          onPress={onMaskPress ? () => onMaskPress() : Keyboard.dismiss}
          style={[StyleSheet.absoluteFill, styles.mask]}
        />
        <AboveKeyboard style={styles.stage}>
          <View style={[styles.stage, { marginTop: top }, layout]}>
            <Animated.View style={[styles.panel, style, MOTIONS[isStill ? 'fade' : motion](progress)]}>
              <Held isHeld={!visible}>{children}</Held>
            </Animated.View>
          </View>
        </AboveKeyboard>
      </View>
    </Frame>
  );
}

function Region({ label, children }: { label: string; children: ReactNode }) {
  return (
    <View role="region" aria-label={label} style={[StyleSheet.absoluteFill, styles.region]}>
      {children}
    </View>
  );
}

function usePresence(visible: boolean, isInstant: boolean, onGone: () => void) {
  const [progress] = useState(() => new Animated.Value(isInstant ? 1 : 0));
  const leave = useEffectEvent(onGone);

  useEffect(() => {
    if (isInstant) return visible ? undefined : leave();
    const animation = Animated.timing(progress, {
      toValue: visible ? 1 : 0,
      duration: visible ? ENTER_MS : LEAVE_MS,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: hasNativeDriver,
    });
    animation.start();
    // A timer rather than the animation's end, which a hidden browser tab never reaches.
    const timer = visible ? undefined : setTimeout(() => leave(), LEAVE_MS);
    return () => {
      animation.stop();
      clearTimeout(timer);
    };
  }, [progress, visible, isInstant]);

  return progress;
}

/** Owners often clear a dialog's data as they hide it; it leaves looking as it last did. */
const Held = memo(
  ({ children }: { isHeld: boolean; children: ReactNode }) => children,
  (_previous, next) => next.isHeld,
);

const styles = StyleSheet.create({
  region: { pointerEvents: 'box-none' },
  window: { flex: 1 },
  leaving: { pointerEvents: 'none' },
  mask: { cursor: 'auto', outlineWidth: 0, outlineStyle: 'solid' },
  stage: { flex: 1, pointerEvents: 'box-none' },
  panel: { flexShrink: 1 },
});
