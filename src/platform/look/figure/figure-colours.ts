import { azurite, cinnabar, mix } from '../colours';
import type { DrawingColours } from '../drawings/svg';

/** Base colours, from which a hero's id chooses. A colour that is listed twice is twice as likely. */
export const palettes = {
  skin: ['#F6D3AE', '#EBBD92', '#F9DFC4', '#F6D3AE', '#EBBD92', '#D79E70', '#C98A5E'],
  hair: ['#2A211F', '#2A211F', '#3E2C22', '#5A3A26', '#2A211F'],
  oldHair: ['#EDE9DF', '#A9A49A'],
  cloth: [
    '#2F7A66',
    '#8E2A22',
    '#24587C',
    '#54508C',
    '#A0571E',
    '#3F5B34',
    '#7A3350',
    '#31424A',
    '#B4473A',
    '#8A6A1E',
    '#2C6F86',
    '#5E3A2A',
  ],
  plume: ['#D0432D', '#E9A63C', '#3C8CBF', '#F1EEE6', '#4C9C78', '#9560BE'],
  horse: ['#8A5A36', '#5A3A2A', '#D9C8A8'],
} as const;

/** Colours of armour, from light to shadow. */
export const metals = {
  steel: ['#F2F6F7', '#B4C4CA', '#667F8A', '#2E424C'],
  gold: ['#FFF3C2', '#EDBB52', '#AC7420', '#54340E'],
  bronze: ['#F6D6AA', '#C08A4E', '#7C4E26', '#3B2410'],
  iron: ['#9DB0B8', '#566F7A', '#2F444E', '#14222A'],
  jade: ['#DDF3DC', '#7DBE9C', '#357562', '#12392F'],
  cinnabar: ['#F9B59C', '#C8503A', '#822A1E', '#3E100C'],
  silver: ['#FFFFFF', '#D5DEE2', '#8C9DA6', '#44535C'],
  violet: ['#DCCBEE', '#8D72B4', '#523C7C', '#25183E'],
} as const;

export type Metal = keyof typeof metals;

/** Colours of edges and belts, from light to shadow. */
export const trims = {
  gold: ['#FFE9A6', '#E6B04A', '#A56C1E'],
  silver: ['#FFFFFF', '#C3D0D5', '#70868F'],
  copper: ['#FFD3AE', '#CE7E4E', '#7E4020'],
} as const;

export type Trim = keyof typeof trims;

export type Side = 'ours' | 'theirs';

const sides: Record<Side, string> = { ours: azurite, theirs: cinnabar };

/** Returns the colour tokens of a side, for capes and for `drawing('fx/ring', { colours: sideColours('ours') })`. */
export function sideColours(side: Side): DrawingColours {
  return shades('side', sides[side]);
}

/** Returns the tokens of a base colour: `cloth`, `cloth-light` and `cloth-dark`. */
export function shades(token: string, base: string): DrawingColours {
  return {
    [token]: base,
    [`${token}-light`]: mix(base, '#FFFFFF', 0.25),
    [`${token}-dark`]: mix(base, '#140A08', 0.4),
  };
}

export function skinShades(base: string): DrawingColours {
  return { skin: base, 'skin-light': mix(base, '#FFFFFF', 0.2), 'skin-dark': mix(base, '#7A2E18', 0.42) };
}

/** Returns the tokens `metal-1`, `metal-2` … for a list of colours. */
export function numbered(token: string, colours: readonly string[]): DrawingColours {
  return Object.fromEntries(colours.map((colour, index) => [`${token}-${index + 1}`, colour]));
}
