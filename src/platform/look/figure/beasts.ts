import type { Point } from '../../point';
import { dyeHues, turnHue } from '../drawings/svg';
import type { Dye } from '../hue';
import { type Anatomy, type Limb, type Piece, part } from './anatomy';
import { breathe, die, flinch, type Movements, strike, swing } from './movement';
import { pose } from './pose';

interface Beast {
  /** Joint of the moving part: a tail, jaw, head, wing or trunk. */
  joint: Point;
  /** Whether the moving part lies behind the body. */
  behind?: boolean;
  shadow: readonly [length: number, height: number];
}

/** A monster of the field map, which is drawn in one piece. `scale` fits it to the size of heroes. */
export interface Monster {
  drawing: string;
  scale: number;
  /** Width of the head in the drawing, which a portrait shows. */
  head: number;
  shadow: Beast['shadow'];
}

export const beasts = {
  tiger: { joint: { x: -44, y: -46 }, behind: true, shadow: [1.7, 1.2] },
  wolf: { joint: { x: 30, y: -56 }, shadow: [1.7, 1.2] },
  eagle: { joint: { x: -6, y: -76 }, shadow: [1, 0.8] },
  tortoise: { joint: { x: 40, y: -28 }, shadow: [1.9, 1.2] },
  kirin: { joint: { x: -40, y: -52 }, behind: true, shadow: [1.8, 1.2] },
  dragon: { joint: { x: -6, y: -22 }, behind: true, shadow: [2.4, 1.2] },
  elephant: { joint: { x: 80, y: -80 }, shadow: [2.5, 1.5] },
  camel: { joint: { x: 38, y: -66 }, shadow: [1.8, 1.2] },
  lotus: { joint: { x: 0, y: -78 }, shadow: [1.8, 1] },
} as const satisfies Record<string, Beast>;

export const monsters = {
  serpent: { drawing: 'field-map/boss-serpent', scale: 0.32, head: 260, shadow: [3, 1.6] },
  ape: { drawing: 'field-map/boss-ape', scale: 0.33, head: 195, shadow: [2.8, 1.6] },
  giant: { drawing: 'field-map/boss-giant', scale: 0.33, head: 205, shadow: [2.4, 1.5] },
} as const satisfies Record<string, Monster>;

/** Hue rotation in degrees, by the first character of a monster's name. */
const coats: Readonly<Record<string, number | undefined>> = { 赤: 200, 寒: 200, 紫: 100, 幽: 265 };

/** Ranges of hues of hides and feathers in the drawings, in degrees. */
const [warm, cool] = [
  [14, 50],
  [100, 280],
] as const;
const hides = { tiger: warm, eagle: warm, kirin: cool, dragon: cool };

/** Colours of legendary beasts. */
const legends: Readonly<Record<string, Dye | undefined>> = {
  白虎: { hue: 205, strength: 0.25, light: 0.3 },
  穷奇: { hue: 4, strength: 0.8 },
  朱雀: { hue: 6, strength: 1.5, light: 0.08 },
  凤凰: { hue: 44, strength: 1.6, light: 0.16 },
  应龙: { hue: 34, strength: 1.2, light: 0.06 },
  麒麟: { hue: 214, strength: 1.3 },
  火麒麟: { hue: 6, strength: 1.6 },
  墨麒麟: { hue: 232, strength: 0.7, light: -0.14 },
  白泽: { hue: 262, strength: 0.9, light: 0.2 },
  辟邪: { hue: 42, strength: 1.4, light: 0.08 },
};

export type BeastKind = keyof typeof beasts | keyof typeof monsters;

export function isMonster(kind: BeastKind): kind is keyof typeof monsters {
  return kind in monsters;
}

const body: Limb = { piece: 'body', x: 0, y: 0 };

/** @param id - name of the beast, which may determine its colours */
export function beastAnatomy(kind: BeastKind, id = ''): Anatomy {
  return isMonster(kind) ? monsterAnatomy(monsters[kind], coats[id[0]]) : jointedAnatomy(kind, legends[id]);
}

function monsterAnatomy({ drawing, scale, shadow }: Monster, hue?: number): Anatomy {
  const recolour = hue ? (markup: string) => turnHue(markup, hue) : undefined;
  const whole: Piece = [part(drawing, { scale, recolour })];
  return { pieces: { body: whole }, shadow, mount: [], body: { x: 0, y: 0, above: 0 }, limbs: [body] };
}

function jointedAnatomy(kind: keyof typeof beasts, colours?: Dye): Anatomy {
  const { joint, shadow, behind }: Beast = beasts[kind];
  const recolour =
    colours && kind in hides
      ? (markup: string) => dyeHues(markup, hides[kind as keyof typeof hides], colours)
      : undefined;
  const moving: Limb = { piece: 'moving', ...joint, joint: 'loose' };
  return {
    pieces: {
      body: [part(`beast-${kind}`, { recolour })],
      moving: [part(`beast-${kind}-part`, { recolour })],
    },
    shadow,
    mount: [],
    body: { x: 0, y: 0, above: 0 },
    limbs: behind ? [moving, body] : [body, moving],
  };
}

const rest = pose({});
const struckBeast = pose({ lean: -0.1, loose: -0.15, x: -8 });

export const beastMovements: Movements = {
  idle: breathe(rest, 0.15),
  run: swing(pose({ lean: -0.07, loose: 0.15, y: -8 }), pose({ lean: 0.07, loose: -0.15 }), 180),
  attack: strike(pose({ lean: -0.14, loose: 0.15, x: -8 }), pose({ lean: 0.14, loose: -0.15, x: 24 }), rest),
  cast: strike(pose({ lean: -0.2, loose: 0.15, y: -10 }), pose({ lean: 0.08, loose: -0.15 }), rest, 250),
  hurt: flinch(struckBeast, rest),
  death: die(pose({ height: 0.6, lean: -0.05, loose: -0.15 })),
};
