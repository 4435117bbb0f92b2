import { type ComponentType, createElement } from 'react';

/**
 * Keeps the system's font size from enlarging texts and inputs. React no longer reads `defaultProps` of function
 * components. So this replaces the two exports, before any screen has taken them.
 */
export function turnFontScalingOff() {
  const exported: Record<string, ComponentType<{ allowFontScaling?: boolean }>> = require('react-native');
  for (const name of ['Text', 'TextInput']) {
    const Scaling = exported[name];
    if (!Scaling) continue;
    const Fixed = (props: object) => createElement(Scaling, { allowFontScaling: false, ...props });
    Object.defineProperty(exported, name, { value: Object.assign(Fixed, Scaling, { displayName: name }) });
  }
}
