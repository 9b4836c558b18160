import type { DrawingColours } from '../drawings/svg';
import { famousLook } from './famous-heroes';
import {
  type Metal,
  metals,
  numbered,
  palettes,
  type Side,
  shades,
  sideColours,
  skinShades,
  type Trim,
  trims,
} from './figure-colours';
import {
  type Arm,
  type Beard,
  type Brow,
  type Cape,
  type Face,
  type Hat,
  type Held,
  type HeroKind,
  heroParts,
  type Leg,
  limbsByTorso,
  type Scarf,
  type Torso,
  type Weapon,
} from './hero-parts';
import { idHash, pickFor } from './id-hash';
import { troopLook } from './troops';

/** Everything that makes a hero recognisable. Colours are base colours; light and shadow follow from them. */
export interface HeroLook {
  hat: Hat;
  face: Face;
  brow: Brow;
  beard: Beard;
  torso: Torso;
  cape: Cape;
  weapon: Weapon;
  held?: Held | Weapon;
  scarf: Scarf;
  arm: Arm;
  leg: Leg;
  skin: string;
  hair: string;
  cloth: string;
  /** Who has a cape of his own colour is known by it. Others wear that of their side. */
  cloak?: string;
  plume: string;
  metal: Metal;
  trim: Trim;
}

const metalNames = Object.keys(metals) as Metal[];
const trimNames: Trim[] = ['gold', 'gold', 'silver', 'copper'];

/**
 * What the hero of this id looks like, always the same. Heroes of a kind wear the hats in turn when `turn`
 * numbers them, else by chance.
 */
export function heroLook(id: string, kind: HeroKind, turn = idHash(id)): HeroLook {
  const pick = <Value>(slot: string, list: readonly Value[]): Value => pickFor(id, slot, list);
  const parts = heroParts[kind];
  const famous = troopLook(id) ?? famousLook(id);
  const torso = famous.torso ?? pick<Torso>('torso', parts.torso);
  const face = famous.face ?? pick<Face>('face', parts.face);
  const limbs = limbsByTorso[torso];
  return {
    hat: parts.hat[turn % parts.hat.length],
    face,
    brow: pick<Brow>('brow', parts.brow),
    beard: pick<Beard>('beard', parts.beard),
    torso,
    cape: pick<Cape>('cape', parts.cape),
    weapon: pick<Weapon>('weapon', parts.weapon),
    scarf: pick<Scarf>('scarf', parts.scarf),
    arm: pick<Arm>('arm', limbs.arm),
    leg: pick<Leg>('leg', limbs.leg),
    skin: pick('skin', palettes.skin),
    hair: pick<string>('hair', face === 'old' ? palettes.oldHair : palettes.hair),
    cloth: pick('cloth', palettes.cloth),
    plume: pick('plume', palettes.plume),
    metal: pick('metal', metalNames),
    trim: pick('trim', trimNames),
    ...famous,
  };
}

/** The colours for the tokens in a hero's drawings. Without a side a cape has the colour of his clothes. */
export function heroColours(look: HeroLook, side?: Side): DrawingColours {
  return {
    ...skinShades(look.skin),
    ...shades('hair', look.hair),
    ...shades('cloth', look.cloth),
    ...shades('plume', look.plume),
    ...(side && !look.cloak ? sideColours(side) : shades('side', look.cloak ?? look.cloth)),
    ...numbered('metal', metals[look.metal]),
    ...numbered('trim', trims[look.trim]),
  };
}
