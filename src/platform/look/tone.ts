/** Colours of frames and navigation: teal, or variants of an event's own colour. */
export interface Tone {
  9: string;
  8: string;
  7: string;
  6: string;
  /** Gradient of frames, from top to bottom. */
  frame: readonly [string, string];
  /** Gradient of unselected tabs, from top to bottom. */
  tab: readonly [string, string];
  /** Colour of the faint scale pattern. */
  scales: string;
  /** Transparent colour over the silk of an event's page. */
  wash?: string;
}

export const teal: Tone = {
  9: '#0C161B',
  8: '#13222A',
  7: '#1C323C',
  6: '#294855',
  frame: ['#2C4B57', '#15262E'],
  tab: ['#31505C', '#1B303A'],
  scales: '#7FA6B0',
};

/**
 * Returns the colours for an event's hue, from 0 to 359. Examples: bamboo 158, indigo 235, plum 320, wine 345, bark 20,
 * moss
 * 90. Without a hue: teal.
 */
export function toneOf(hue: number | undefined): Tone {
  if (hue === undefined) return teal;
  const shade = (saturation: number, lightness: number): string =>
    `hsl(${hue}, ${saturation}%, ${lightness}%)`;
  return {
    9: shade(45, 9),
    8: shade(45, 12),
    7: shade(42, 17),
    6: shade(38, 24),
    frame: [shade(37, 29), shade(48, 14)],
    tab: [shade(35, 36), shade(44, 19)],
    scales: shade(45, 75),
    wash: `hsla(${hue}, 60%, 70%, 0.2)`,
  };
}
