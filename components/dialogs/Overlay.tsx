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

/** The props that every dialog, sheet and drop-down takes. */
export interface OverlayControls {
  visible: boolean;
  /** Called by the back key and by a tap on the mask. Without it, only buttons in the dialog close it. */
  onClose?: () => void;
  /** Replaces what a tap on the mask does; `null` makes it do nothing. */
  onMaskPress?: (() => void) | null;
  maskColor?: string;
  /** Covers only its parent view, so that everything outside that view stays usable. */
  inPlace?: boolean;
  children?: ReactNode;
}

interface OverlayProps extends OverlayControls {
  /** The dialog's accessible name. */
  label: string;
  motion?: Motion;
  /** How far from the window's top the mask and the content begin. */
  top?: number;
  /** Places the panel in the window. */
  layout?: StyleProp<ViewStyle>;
  /** Applied to the panel, which slides or fades in. */
  style?: StyleProp<ViewStyle>;
}

/**
 * The base of every dialog, sheet and drop-down. Its content is mounted only while it shows, and not while another
 * screen covers its own. So keep state that must last in the parent.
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
  // In a browser without `onClose`, Escape acts like a tap on the mask, since the Tab key can't reach the mask.
  const leave = onClose ?? (device.os === 'web' ? onMaskPress : undefined);
  const onBack = () => {
    if (visible) leave?.();
  };
  useBackKey(visible, onBack);
  const Frame = inPlace ? Region : Layer;

  return (
    <Frame label={label} isLeaving={!visible} onBack={onBack}>
      <View
        // VoiceOver's escape gesture reaches only a native view.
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

/** Keeps the last content while the dialog closes, since parents often clear its data as they hide it. */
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
