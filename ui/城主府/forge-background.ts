import { centredVertically, type Element, picture, shape } from '#design';

const forgeHue = 20;

/** x of the anvil's centre in the picture, and pixels of the picture above the standard display. */
const anvil = 448;
const above = 330;

/**
 * Places elements in front of the forge, centred on taller displays.
 *
 * @param scale - scale of the background. Default: 1.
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
