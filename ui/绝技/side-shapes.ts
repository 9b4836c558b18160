import type { Layer } from '../普攻/effect';

// Effects that cover one side of the battlefield.

/** A wall of flames rolls over the side. */
export const fireWave: Layer[] = [
  {
    art: 'strike/fire-wave',
    x: -330,
    y: -40,
    at: 0.02,
    time: 0.23,
    scale: [0.5, 0.7],
    offset: [270, 0],
    ease: 'quadIn',
    alpha: 0.95,
    next: { time: 0.4, offset: [90, 0], scale: 0.74 },
  },
  {
    art: 'strike/fire-wave',
    x: -340,
    y: 210,
    time: 0.25,
    scale: [0.6, 0.92],
    offset: [290, 0],
    ease: 'quadIn',
    next: { time: 0.42, offset: [100, 0], scale: 0.98 },
  },
];

/** A storm gathers above the side. */
export const stormCloud: Layer[] = [
  {
    art: 'strike/thunder-cloud',
    x: -40,
    y: -500,
    time: 0.22,
    scale: [0.5, 0.92],
    ease: 'cubicOut',
    next: { time: 0.75, scale: 0.98 },
  },
];

/** Willows sway and shed dew on the side. */
export const willow: Layer[] = [
  {
    art: 'strike/heal-willow',
    x: 6,
    y: -300,
    time: 0.24,
    scale: [0.8, 0.88],
    turn: [-7, 2],
    ease: 'cubicOut',
    next: { time: 0.9, turn: -3 },
  },
];

/** A dome of scales closes over the side. */
export const dome: Layer[] = [
  {
    art: 'strike/shield-light',
    x: -96,
    y: 262,
    time: 0.2,
    scale: [0.7, 1.5],
    ease: 'cubicOut',
    next: { time: 0.8, scale: 1.54 },
  },
];

/** A wave breaks over the side. */
export const floodWave: Layer[] = [
  {
    art: 'strike/flood-wave',
    x: -300,
    y: -10,
    at: 0.02,
    time: 0.23,
    scale: [0.5, 0.72],
    offset: [240, 0],
    ease: 'quadIn',
    alpha: 0.95,
    next: { time: 0.4, offset: [110, 20] },
  },
  {
    art: 'strike/flood-wave',
    x: -330,
    y: 240,
    time: 0.25,
    scale: [0.6, 0.98],
    offset: [270, 0],
    ease: 'quadIn',
    next: { time: 0.44, offset: [130, 30] },
  },
];
