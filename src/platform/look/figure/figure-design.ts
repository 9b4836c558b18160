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
  /** A name or number. It alone decides what the figure looks like. */
  id: string;
  /** Without it the name tells: `白虎` is a tiger, `貂蝉` a lady. */
  kind?: FigureKind;
  /** The colour of capes and shields. */
  side?: Side;
  /** How large it is shown. It is drawn as finely as that needs. */
  scale?: number;
  /** On a horse. */
  mounted?: boolean;
  /** Seen from behind, standing still: the player's own line-up. */
  behind?: boolean;
  /** Numbers the heroes of a kind, so that each wears another hat than his neighbours. */
  turn?: number;
}

/** How a figure is built, coloured and moved. */
export interface FigureDesign {
  anatomy: Anatomy;
  colours: DrawingColours;
  movements: Movements;
}

/** The hide of common beasts, and of those that are named after gold. */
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

/** Pixels for a unit: figures turn and grow, so they are drawn at twice their size. */
const density = 2;

/** The names of all textures of a figure, in the order of its sheet: its pieces and what every figure has. */
export function textureNames({ anatomy }: FigureDesign): string[] {
  return [...Object.keys(anatomy.pieces), 'shadow', 'flash'];
}

export function planFigureSheet({ anatomy, colours, movements }: FigureDesign, scale: number): SheetPlan {
  const own = Object.values(anatomy.pieces).map((parts): SheetPiece => ({ parts }));
  // The flash lasts a moment: a coarse one will do.
  const flash: SheetPiece = { parts: frozen(anatomy, movements.hurt.steps[0].to), white: true, shrunk: 2 };
  return planPieceSheet([...own, { parts: [part('shadow')] }, flash], {
    colours,
    resolution: density * scale,
    fineLines: scale > 2,
  });
}
