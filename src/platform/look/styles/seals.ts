import { type Camp, camps, gold, mix, silk } from '../colours';
import { down } from '../paint/fill';
import { type Layer, letter, round } from '../paint/layer';
import { fixed, framed, type Style } from './style';

/** A camp's character on a square in its colour. */
export function sealLayers(size: number, camp: Camp): readonly Layer[] {
  const colour = camps[camp];
  return [
    round(size * 0.18, {
      fill: mix(colour, '#0C161B', 0.45),
      shadow: { colour: 'rgba(8, 14, 18, 0.5)', blur: 4 },
    }),
    round(size * 0.16, { inset: 1.5, fill: down(mix(colour, '#FFFFFF', 0.25), colour) }),
    letter(camp, 'serif900', size * 0.66, { fill: '#FFF8E6' }),
  ];
}

const seal = (camp: Camp): Style => ({
  heights: [46, 32],
  draw: ({ height }) => fixed(height, height, sealLayers(height, camp)),
});

/** The seals of the camps, for cards, plates and filters. */
export const seals = {
  campAll: seal('全'),
  campWei: seal('魏'),
  campShu: seal('蜀'),
  campWu: seal('吴'),
  campShen: seal('神'),
  campMo: seal('魔'),
  campHun: seal('魂'),
  /** Highlight of the selected seal, in the same box. */
  campChosen: {
    draw: () =>
      framed(
        14,
        [round(12, { inset: -6, fill: gold[5], shadow: true }), round(9.5, { inset: -3, fill: silk[1] })],
        { margin: 18 },
      ),
  },
} satisfies Record<string, Style>;
