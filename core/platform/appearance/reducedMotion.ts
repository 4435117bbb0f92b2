import { AccessibilityInfo } from 'react-native';
import { createStore, useStore } from '#/core/hooks/createStore';

const isReduced = createStore(false, { outlivesUser: true });

void AccessibilityInfo.isReduceMotionEnabled().then(isReduced.set);
AccessibilityInfo.addEventListener('reduceMotionChanged', isReduced.set);

/** Whether the user has asked the system for less motion. Panels and pages then appear in place. */
export const useReducedMotion = () => useStore(isReduced);
