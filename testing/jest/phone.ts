// Makes Node look like a phone with a sandbox build on it. Libraries that have their own stand-ins are set up here. Our
// stand-ins are in ../stand-ins, and jest.config.js lists them.
import '@shopify/flash-list/jestSetup';
import 'react-native-gesture-handler/jestSetup';
import * as React from 'react';
import { sandboxSettings } from '#/sandbox/settings';
import { PhoneFormData } from '#/testing/stand-ins/formData';

jest.mock('react-native-reanimated', () => require('react-native-reanimated/mock'));
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);
jest.mock('react-native/Libraries/AppState/AppState', () =>
  jest.requireActual('#/testing/stand-ins/appState'),
);
jest.mock('react-native/Libraries/Linking/Linking', () => jest.requireActual('#/testing/stand-ins/linking'));

// React asks for the time at every step, and the preset's spy would keep a record of each.
Object.assign(performance, { now: Date.now });

// React records a stack for each new element until this count is reached, which takes an eighth of all time. Only
// React's warnings show the stacks.
const INTERNALS = '__CLIENT_INTERNALS_DO_NOT_USE_OR_WARN_USERS_THEY_CANNOT_UPGRADE';
const internals = (React as unknown as Record<typeof INTERNALS, object>)[INTERNALS];
Object.defineProperty(internals, 'recentlyCreatedOwnerStacks', { get: () => 10_000, set: () => {} });

Object.assign(process.env, sandboxSettings);
Object.assign(globalThis, { self: globalThis, FormData: PhoneFormData });

// The SignalR client would otherwise see Node, and pass over the global WebSocket.
Object.defineProperty(process, 'release', { value: { name: 'hermes' } });
