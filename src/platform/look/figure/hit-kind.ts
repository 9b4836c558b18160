import { isHero, kindByName, plainName } from './figure-kind';
import { heroLook } from './hero-look';
import type { Weapon } from './hero-parts';

/** Kind of a hit, which depends on the weapon. */
export type HitKind = 'cut' | 'thrust' | 'crush' | 'shot' | 'spell';

const kinds: Record<Weapon, HitKind> = {
  glaive: 'cut',
  sword: 'cut',
  sabre: 'cut',
  twin: 'cut',
  spear: 'thrust',
  halberd: 'thrust',
  axe: 'crush',
  mace: 'crush',
  shield: 'crush',
  bow: 'shot',
  crossbow: 'shot',
  fan: 'spell',
  staff: 'spell',
  scroll: 'spell',
  lute: 'spell',
};

/**
 * Returns the kind of hit for a figure's basic attack. Beasts cut.
 *
 * @param name - name of the figure or of its package
 */
export function hitKindOf(name: string): HitKind {
  const id = plainName(name);
  const kind = kindByName(id);
  return isHero(kind) ? kinds[heroLook(id, kind).weapon] : 'cut';
}
