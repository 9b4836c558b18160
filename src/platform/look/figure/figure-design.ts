import type { SheetPlan } from '../drawings/drawn-sheet';
import type { DrawingColours } from '../drawings/svg';
import { type Anatomy, frozen, part } from './anatomy';
import { beastAnatomy, beastMovements } from './beasts';
import { numbered, palettes, type Side, shades, sideColours, trims } from './figure-colours';
import { type FigureKind, isHero, kindByName, plainName } from './figure-kind';
import { heroAnatomy, heroAnatomyFromBehind, riderAnatomy } from './hero-anatomy';
import { heroColours, heroLook } from './hero-look';
import { movementsWith } from './hero-movements';
import type { HeroKind } from './hero-parts';
import { pickFor } from './id-hash';
import type { Movements } from './movement';
import { planPieceSheet, type SheetPiece } from './piece-sheet';

export interface FigureOptions {
  /** Name or number. It determines the figure's look. */
  id: string;
  /** Default: derived from the name. `白虎` is a tiger, `貂蝉` a lady. */
  kind?: FigureKind;
  /** Determines the colour of capes and shields. Default: `ours`. */
  side?: Side;
  /** Scale at which it is shown. Larger figures are drawn with more pixels. Default: 1. */
  scale?: number;
  /** Whether the hero rides a horse. */
  mounted?: boolean;
  /** Whether the figure is seen from behind, standing still, like the player's own line-up. */
  behind?: boolean;
  /** Number among the heroes of the same kind, so that neighbours wear different hats. Default: derived from the id. */
  turn?: number;
}

/** Structure, colours and movements of a figure. */
export interface FigureDesign {
  anatomy: Anatomy;
  colours: DrawingColours;
  movements: Movements;
}

/** Base colours of a beast's hide: common beasts, and those with gold in their name. */
const sand = '#D2A061';
const gold = '#F2B93C';

export function designFigure(options: FigureOptions): FigureDesign {
  const id = plainName(options.id);
  const { kind = kindByName(id), side = 'ours' } = options;
  if (isHero(kind)) return designHero({ ...options, id }, kind, side);
  return {
    anatomy: beastAnatomy(kind, id),
    colours: {
      ...sideColours(side),
      ...shades('hide', id.includes('金') ? gold : sand),
      ...numbered('trim', trims.gold),
    },
    movements: beastMovements,
  };
}

function designHero({ id, turn, mounted, behind }: FigureOptions, kind: HeroKind, side: Side): FigureDesign {
  const look = heroLook(id, kind, turn);
  const build = behind ? heroAnatomyFromBehind : mounted ? riderAnatomy : heroAnatomy;
  return {
    anatomy: build(look),
    colours: {
      ...heroColours(look, side),
      ...shades('horse', pickFor(id, 'horse', palettes.horse)),
      mane: '#2B1F1A',
    },
    movements: movementsWith(look.weapon),
  };
}

/** Pixels per unit: twice the figure's size, since figures rotate and scale. */
const density = 2;

/** Returns the names of a figure's textures, in the order of its sheet. */
export function textureNames({ anatomy }: FigureDesign): string[] {
  return [...Object.keys(anatomy.pieces), 'shadow', 'flash'];
}

export function planFigureSheet({ anatomy, colours, movements }: FigureDesign, scale: number): SheetPlan {
  const own = Object.values(anatomy.pieces).map((parts): SheetPiece => ({ parts }));
  // A low resolution is enough for a flash.
  const flash: SheetPiece = { parts: frozen(anatomy, movements.hurt.steps[0].to), white: true, shrunk: 2 };
  return planPieceSheet([...own, { parts: [part('shadow')] }, flash], {
    colours,
    resolution: density * scale,
    fineLines: scale > 2,
  });
}
