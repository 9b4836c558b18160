import { amidHeight, type Element, picture, shape } from '#design';

const forge = { left: -70, top: -330, width: 860, height: 908, untouchable: true } as const;

const forgeHue = 20;

/** The fire of the forge over what has come out of it, in the middle of any display. */
export const beforeForge = (children: readonly Element[]): readonly Element[] => [
  shape('floor', { left: 0, right: 0, top: 576, bottom: 0, hue: forgeHue }),
  amidHeight([
    picture('altar/workshop', forge),
    picture('altar/workshop-fire', forge),
    shape('fadeHead', { left: 0, right: 0, top: -330, height: 560, hue: forgeHue, untouchable: true }),
    shape('fadeFoot', { left: 0, right: 0, top: 380, height: 200, hue: forgeHue, untouchable: true }),
    shape('halo', { centre: 'x', top: 20, width: 560, height: 460, alpha: 0.7, untouchable: true }),
    ...children,
  ]),
];
