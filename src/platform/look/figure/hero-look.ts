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
  type HeldWeapon,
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

/** All properties of a hero's look. Colours are base colours; light and shadow are derived from them. */
export interface HeroLook {
  hat: Hat;
  face: Face;
  brow: Brow;
  beard: Beard;
  torso: Torso;
  cape: Cape;
  weapon: Weapon;
  held?: HeldWeapon | Weapon;
  scarf: Scarf;
  arm: Arm;
  leg: Leg;
  skin: string;
  hair: string;
  cloth: string;
  /** Fixed colour of the cape. Default: that of his side. */
  cloak?: string;
  plume: string;
  metal: Metal;
  trim: Trim;
}

const metalNames = Object.keys(metals) as Metal[];
const trimNames: Trim[] = ['gold', 'gold', 'silver', 'copper'];

/**
 * Returns the look of the hero with this id, which is always the same.
 *
 * @param turn - number among the heroes of the same kind, which rotates the hats. Default: derived from the id.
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

/** Returns the colour tokens for a hero's drawings. Without a side the cape has the colour of his clothes. */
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
