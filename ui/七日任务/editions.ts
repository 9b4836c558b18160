import { shape } from '#design';

/** The two events that share this package. */
export const editions = ['目标', '演武'];

export const hues = { 目标: 208, 演武: 12 };

type Look = NonNullable<Parameters<typeof shape>[1]>;

/** A shape in the colour of whichever event is shown. */
export const inBothHues = (style: Parameters<typeof shape>[0], look: Look) =>
  Object.entries(hues).map(([name, hue]) => shape(style, { ...look, hue, on: { ...look.on, 活动: name } }));
