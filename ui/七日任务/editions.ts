import { shape } from '#design';

/** The two events that use this package: pages of the controller 活动. */
export const editions = ['目标', '演武'];

export const hues = { 目标: 208, 演武: 12 };

type Look = NonNullable<Parameters<typeof shape>[1]>;

/** A shape for each event in its hue. Only the one of the current event shows. */
export const inBothHues = (style: Parameters<typeof shape>[0], look: Look) =>
  Object.entries(hues).map(([name, hue]) => shape(style, { ...look, hue, on: { ...look.on, 活动: name } }));
