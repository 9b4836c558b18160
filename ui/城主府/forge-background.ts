import { centredVertically, type Element, picture, shape } from '#design';

const forgeHue = 20;

/** Where the anvil's middle is in the picture, and how far above the display the picture begins. */
const anvil = 448;
const above = 330;

/**
 * The fire of the forge over what has come out of it, in the middle of any display.
 *
 * @param scale - how near the anvil is. Default: 1, with its top 310 below the upper edge.
 */
export const beforeForge = (children: readonly Element[], scale = 1): readonly Element[] => {
  const size = { width: Math.round(860 * scale), height: Math.round(908 * scale) };
  const forge = { left: Math.round(360 - anvil * scale), top: -above, ...size, untouchable: true } as const;
  const bottom = size.height - above;
  return [
    shape('floor', { left: 0, right: 0, top: bottom - 2, bottom: 0, hue: forgeHue }),
    centredVertically([
      picture('altar/workshop', forge),
      picture('altar/workshop-fire', forge),
      shape('fadeTop', { left: 0, right: 0, top: -above, height: 560, hue: forgeHue, untouchable: true }),
      shape('fadeBottom', {
        left: 0,
        right: 0,
        top: bottom - 198,
        height: 200,
        hue: forgeHue,
        untouchable: true,
      }),
      shape('halo', { centre: 'x', top: 20, width: 560, height: 460, alpha: 0.7, untouchable: true }),
      ...children,
    ]),
  ];
};
