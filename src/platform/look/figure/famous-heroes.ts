/*
 * Holds the fixed looks of famous heroes and finds the one that belongs to a name. The function
 * hero merges three groups of properties, for head, dress and colours, into one partial look, and
 * the table stores it together with the hero's kind. A lookup starts in famousLook, which asks
 * personOf for the hero's own name. If that is the name it was given, the stored look is returned
 * as it is; otherwise the clothes are taken out and replaced by those from the robes. The code
 * here changes none of these tables, so the functions can be called in any order.
 */
import type { HeroLook } from './hero-look';
import type { HeroKind } from './hero-parts';
import { robes } from './robes';

/**
 * An entry of the table. famousLook returns only its look, so code that needs the kind has to read
 * it from the table.
 */
interface FamousHero {
  /**
   * Set by hand, because it doesn't follow from the weapon: 周瑜 and 司马懿 both have a sword, but one
   * is of the kind war and the other a sage.
   */
  kind: HeroKind;
  /**
   * Incomplete on purpose. Leaving out a property isn't the same as 'none': a scarf of 'none'
   * states that there is no scarf, while an omitted one is still open.
   */
  look: Partial<HeroLook>;
}

/**
 * Properties that famousLook keeps when the hero wears other clothes, unless the robe sets them
 * itself. Without them he wouldn't be recognised.
 */
type Head = Pick<HeroLook, 'hat' | 'face' | 'brow' | 'beard' | 'scarf'>;
/**
 * In other clothes torso, arm, leg and cape are dropped, while weapon and held stay. An entry sets
 * held where the hero carries something other than his weapon suggests: 姜子牙 has the weapon staff,
 * but holds a rod.
 */
type Dress = Pick<HeroLook, 'torso' | 'arm' | 'leg' | 'cape' | 'weapon' | 'held'>;
/**
 * In other clothes metal, cloth, cloak and plume are dropped, while trim, skin and hair stay. A
 * new property in one of these three groups is kept too, unless famousLook is told to take it out.
 */
type Colours = Pick<HeroLook, 'metal' | 'trim' | 'cloth' | 'cloak' | 'plume' | 'skin' | 'hair'>;

/**
 * Builds an entry from its three groups. The separate parameters let the compiler report a
 * property that is written in the wrong group, and keep the entries in the same order, so that
 * they can be compared line by line.
 */
function hero(
  kind: HeroKind,
  head: Partial<Head>,
  dress: Partial<Dress>,
  colours: Partial<Colours>,
): FamousHero {
  // The groups have no property in common, so none overwrites another and their order doesn't
  // matter.
  return { kind, look: { ...head, ...dress, ...colours } };
}

/**
 * Colours that the entries below share, for cloth, cloaks, plumes, hair and skin. Changing one
 * changes all heroes that use it. The properties metal and trim take names in quotes instead,
 * which have nothing to do with these constants: the metal 'cinnabar' of 孙尚香 and the metal
 * 'violet' of 乐进 don't change with the colours of the same name.
 */
const red = '#8E2A22';
const cinnabar = '#D0432D';
const rose = '#E08AA4';
const amber = '#E9A63C';
const ochre = '#8A6A1E';
const olive = '#3F5B34';
const green = '#2F7A66';
const blue = '#24587C';
const azure = '#3C8CBF';
const aqua = '#6FC3CC';
const navy = '#31424A';
const night = '#2E2C56';
const violet = '#54508C';
const plum = '#7A3350';
const purple = '#6E2A5E';
/**
 * Used for hair only. Dark clothes use navy or night, which stand out from it.
 */
const black = '#2A211F';
/**
 * Used for hair and also for the cloak of 张角, so a change affects both.
 */
const brown = '#5A3A26';
const grey = '#A9A49A';
/**
 * For plumes. The similar white below is for the hair of old heroes, so each can be changed
 * without the other.
 */
const ivory = '#F1EEE6';
const white = '#EDE9DF';
/**
 * From here on skin colours, from the lightest to the darkest. The last one belongs to 关羽 alone.
 */
const pale = '#F9DFC4';
const fair = '#F6D3AE';
const tanned = '#EBBD92';
const ruddy = '#D79E70';
const flushed = '#C97A50';

/** Heroes with a fixed look. Properties that are omitted follow from the name, as for all heroes. */
export const famousHeroes: Readonly<Record<string, FamousHero | undefined>> = {
  // The two lords from whom new players choose.
  少年: hero(
    'war',
    { hat: 'band', face: 'young', brow: 'blade', beard: 'none', scarf: 'scarf' },
    { torso: 'mirror', arm: 'plate', leg: 'boot', cape: 'plain', weapon: 'sword' },
    { metal: 'steel', trim: 'gold', cloth: red, cloak: cinnabar, skin: fair, hair: black },
  ),
  女君主: hero(
    'lady',
    { hat: 'feathers', face: 'lady', brow: 'willow' },
    { torso: 'lady-armour', arm: 'plate', cape: 'plain', weapon: 'spear' },
    { metal: 'silver', trim: 'gold', cloth: plum, cloak: plum, plume: cinnabar, skin: pale, hair: black },
  ),
  /** The girl who tells players in the city what they can do. */
  xiaojunzhu: hero(
    'sage',
    { hat: 'crown', face: 'young', brow: 'calm', beard: 'none', scarf: 'none' },
    { torso: 'court', cape: 'sash', weapon: 'scroll' },
    { trim: 'gold', cloth: red, skin: pale, hair: black },
  ),
  赵云: hero(
    'war',
    { hat: 'wings', face: 'young', brow: 'blade', beard: 'none', scarf: 'scarf' },
    { torso: 'lamellar', arm: 'winged', leg: 'boot', cape: 'plain', weapon: 'spear' },
    { metal: 'steel', trim: 'gold', cloth: blue, cloak: blue, plume: cinnabar, skin: fair, hair: black },
  ),
  关羽: hero(
    'war',
    { hat: 'cap', face: 'stern', brow: 'heavy', beard: 'mighty', scarf: 'none' },
    { torso: 'robe', arm: 'plate', cape: 'plain', weapon: 'glaive' },
    { metal: 'gold', trim: 'gold', cloth: green, cloak: green, skin: flushed, hair: black },
  ),
  张飞: hero(
    'war',
    { hat: 'bristle', face: 'broad', brow: 'flame', beard: 'bristle', scarf: 'none' },
    { torso: 'tunic', arm: 'fur', cape: 'fur', weapon: 'spear' },
    { metal: 'iron', trim: 'copper', cloth: navy, cloak: navy, plume: ivory, skin: ruddy, hair: black },
  ),
  黄忠: hero(
    'war',
    { hat: 'helm', face: 'old', brow: 'heavy', beard: 'full', scarf: 'none' },
    { torso: 'mirror', arm: 'plate', cape: 'split', weapon: 'bow' },
    { metal: 'bronze', trim: 'gold', cloth: ochre, plume: amber, skin: fair, hair: white },
  ),
  诸葛亮: hero(
    'sage',
    { hat: 'kerchief', face: 'man', brow: 'calm', beard: 'three', scarf: 'none' },
    { torso: 'robe', arm: 'sleeve', cape: 'plain', weapon: 'fan', held: 'feathers' },
    { trim: 'gold', cloth: olive, cloak: olive, skin: fair, hair: black },
  ),
  司马懿: hero(
    'sage',
    { hat: 'official', face: 'stern', brow: 'worn', beard: 'three', scarf: 'none' },
    { torso: 'court', arm: 'sleeve', cape: 'plain', weapon: 'sword' },
    { trim: 'gold', cloth: violet, cloak: violet, skin: fair, hair: black },
  ),
  曹操: hero(
    'sage',
    { hat: 'king', face: 'man', brow: 'blade', beard: 'goatee', scarf: 'none' },
    // This hero casts spells; the spear only alludes to his poems.
    { torso: 'court', arm: 'sleeve', cape: 'plain', weapon: 'staff', held: 'spear' },
    { trim: 'gold', cloth: night, cloak: night, plume: cinnabar, skin: fair, hair: black },
  ),
  张辽: hero(
    'war',
    { hat: 'horns', face: 'man', brow: 'blade', beard: 'goatee', scarf: 'scarf' },
    { torso: 'beast', arm: 'plate', cape: 'plain', weapon: 'halberd' },
    { metal: 'iron', trim: 'gold', cloth: blue, cloak: blue, skin: fair, hair: black },
  ),
  周瑜: hero(
    'war',
    { hat: 'crown', face: 'young', brow: 'blade', beard: 'none', scarf: 'scarf' },
    { torso: 'mirror', arm: 'winged', cape: 'plain', weapon: 'sword' },
    { metal: 'silver', trim: 'gold', cloth: red, cloak: cinnabar, skin: fair, hair: black },
  ),
  甘宁: hero(
    'war',
    { hat: 'band', face: 'scar', brow: 'heavy', beard: 'none', scarf: 'scarf' },
    { torso: 'tunic', arm: 'bare', cape: 'split', weapon: 'twin' },
    { metal: 'iron', trim: 'gold', cloth: amber, cloak: cinnabar, skin: ruddy, hair: black },
  ),
  典韦: hero(
    'war',
    { hat: 'band', face: 'broad', brow: 'heavy', beard: 'curl', scarf: 'none' },
    { torso: 'tunic', arm: 'bare', cape: 'plain', weapon: 'twin' },
    { metal: 'iron', trim: 'gold', cloth: plum, cloak: plum, skin: ruddy, hair: black },
  ),
  吕布: hero(
    'war',
    { hat: 'pheasant', face: 'young', brow: 'blade', beard: 'none', scarf: 'scarf' },
    { torso: 'beast', arm: 'horned', cape: 'split', weapon: 'halberd' },
    { metal: 'gold', trim: 'gold', cloth: red, cloak: purple, plume: cinnabar, skin: fair, hair: black },
  ),
  项羽: hero(
    'war',
    { hat: 'plumes', face: 'broad', brow: 'heavy', beard: 'goatee', scarf: 'scarf' },
    { torso: 'scale', arm: 'plate', cape: 'plain', weapon: 'glaive' },
    { metal: 'gold', trim: 'silver', cloth: violet, cloak: violet, plume: ivory, skin: tanned, hair: black },
  ),
  白起: hero(
    'war',
    { hat: 'wings', face: 'stern', brow: 'blade', beard: 'goatee', scarf: 'scarf' },
    { torso: 'lamellar', arm: 'plate', cape: 'plain', weapon: 'sword' },
    { metal: 'iron', trim: 'gold', cloth: red, cloak: red, plume: cinnabar, skin: fair, hair: black },
  ),
  荆轲: hero(
    'war',
    { hat: 'band', face: 'scar', brow: 'blade', beard: 'none', scarf: 'scarf-long' },
    { torso: 'tunic', arm: 'bare', cape: 'split', weapon: 'sword' },
    { metal: 'steel', trim: 'copper', cloth: navy, skin: tanned, hair: black },
  ),
  乐进: hero(
    'war',
    { hat: 'horns', face: 'man', brow: 'heavy', beard: 'boxed', scarf: 'scarf' },
    { torso: 'mirror', arm: 'winged', cape: 'plain', weapon: 'sword' },
    { metal: 'violet', trim: 'gold', cloth: olive, cloak: olive, skin: fair, hair: brown },
  ),
  蒙恬: hero(
    'war',
    { hat: 'tiger', face: 'man', brow: 'heavy', beard: 'goatee', scarf: 'none' },
    { torso: 'scale', arm: 'plate', cape: 'plain', weapon: 'spear' },
    { metal: 'iron', trim: 'gold', cloth: red, cloak: red, plume: azure, skin: fair, hair: black },
  ),
  廖化: hero(
    'war',
    { hat: 'tassel', face: 'old', brow: 'heavy', beard: 'full', scarf: 'scarf' },
    { torso: 'scale', arm: 'plate', cape: 'plain', weapon: 'shield' },
    { metal: 'iron', trim: 'copper', cloth: olive, cloak: olive, plume: cinnabar, skin: fair, hair: white },
  ),
  周泰: hero(
    'war',
    { hat: 'fillet', face: 'scar', brow: 'heavy', beard: 'boxed', scarf: 'none' },
    { torso: 'bandaged', arm: 'bare', cape: 'fur', weapon: 'sabre' },
    { metal: 'steel', trim: 'copper', cloth: navy, cloak: navy, skin: ruddy, hair: black },
  ),
  黄盖: hero(
    'war',
    { hat: 'horns', face: 'old', brow: 'flame', beard: 'fork', scarf: 'none' },
    { torso: 'bandaged', arm: 'bare', cape: 'plain', weapon: 'mace' },
    { metal: 'gold', trim: 'gold', cloth: red, cloak: red, skin: tanned, hair: grey },
  ),
  董卓: hero(
    'war',
    { hat: 'fur', face: 'broad', brow: 'heavy', beard: 'full', scarf: 'none' },
    { torso: 'beast', arm: 'horned', cape: 'fur', weapon: 'axe' },
    { metal: 'iron', trim: 'gold', cloth: plum, cloak: purple, skin: ruddy, hair: black },
  ),
  张角: hero(
    'sage',
    { hat: 'turban', face: 'stern', brow: 'worn', beard: 'long', scarf: 'scarf-beads' },
    { torso: 'robe', arm: 'sleeve', cape: 'plain', weapon: 'staff' },
    { trim: 'copper', cloth: amber, cloak: brown, skin: tanned, hair: black },
  ),
  姜子牙: hero(
    'sage',
    { hat: 'straw', face: 'old', brow: 'calm', beard: 'long', scarf: 'none' },
    { torso: 'robe', arm: 'sleeve', cape: 'fur', weapon: 'staff', held: 'rod' },
    { trim: 'gold', cloth: green, cloak: green, skin: fair, hair: white },
  ),
  张良: hero(
    'sage',
    { hat: 'lotus', face: 'young', brow: 'calm', beard: 'none', scarf: 'none' },
    { torso: 'robe', arm: 'sleeve', cape: 'sash', weapon: 'scroll' },
    { trim: 'silver', cloth: blue, cloak: azure, skin: pale, hair: black },
  ),
  黄月英: hero(
    'lady',
    { hat: 'ruler', face: 'lady-keen', brow: 'willow' },
    { torso: 'lady-robe', arm: 'silk', cape: 'plain', weapon: 'staff', held: 'hammer' },
    { trim: 'gold', cloth: green, cloak: green, skin: tanned, hair: brown },
  ),
  妇好: hero(
    'lady',
    { hat: 'jade', face: 'lady-war', brow: 'swift', scarf: 'scarf' },
    { torso: 'lady-armour', arm: 'plate', cape: 'plain', weapon: 'axe' },
    { metal: 'gold', trim: 'gold', cloth: red, cloak: red, skin: fair, hair: black },
  ),
  孙尚香: hero(
    'lady',
    { hat: 'ribbon', face: 'lady-keen', brow: 'swift' },
    { torso: 'lady-armour', arm: 'plate', cape: 'sash', weapon: 'bow' },
    { metal: 'cinnabar', trim: 'gold', cloth: red, cloak: azure, skin: fair, hair: black },
  ),
  貂蝉: hero(
    'lady',
    { hat: 'peony', face: 'lady', brow: 'willow' },
    { torso: 'lady-dance', arm: 'silk', cape: 'sash', weapon: 'fan', held: 'moon' },
    { trim: 'gold', cloth: plum, cloak: rose, skin: pale, hair: black },
  ),
  甄宓: hero(
    'lady',
    { hat: 'feathers', face: 'lady', brow: 'willow' },
    { torso: 'lady-robe', arm: 'silk', cape: 'sash', weapon: 'lute' },
    { metal: 'gold', trim: 'gold', cloth: navy, cloak: aqua, skin: fair, hair: black },
  ),
  大乔: hero(
    'lady',
    { hat: 'buns', face: 'lady', brow: 'willow' },
    { torso: 'lady-robe', arm: 'silk', cape: 'sash', weapon: 'lute' },
    { trim: 'gold', cloth: cinnabar, cloak: azure, skin: pale, hair: black },
  ),
  小乔: hero(
    'lady',
    { hat: 'peony', face: 'lady', brow: 'willow' },
    { torso: 'lady-robe', arm: 'silk', cape: 'sash', weapon: 'fan' },
    { trim: 'gold', cloth: '#E59AA8', skin: pale, hair: brown },
  ),
  蔡文姬: hero(
    'lady',
    { hat: 'buns', face: 'lady', brow: 'willow' },
    { torso: 'lady-robe', arm: 'silk', cape: 'sash', weapon: 'lute' },
    { trim: 'gold', cloth: '#3F9A92', skin: pale, hair: black },
  ),
  步练师: hero(
    'lady',
    { hat: 'diadem', face: 'lady-war', brow: 'swift' },
    { torso: 'lady-armour', arm: 'plate', cape: 'sash', weapon: 'spear' },
    { metal: 'gold', trim: 'gold', cloth: cinnabar, skin: tanned, hair: black },
  ),
  王昭君: hero(
    'lady',
    { hat: 'peony', face: 'lady', brow: 'willow' },
    { torso: 'lady-robe', arm: 'silk', cape: 'sash', weapon: 'lute' },
    { trim: 'gold', cloth: '#B4473A', skin: pale, hair: black },
  ),
  赵飞燕: hero(
    'lady',
    { hat: 'diadem', face: 'lady', brow: 'willow' },
    { torso: 'lady-dance', arm: 'silk', cape: 'sash', weapon: 'fan' },
    { metal: 'gold', trim: 'gold', cloth: '#9560BE', skin: pale, hair: black },
  ),
  马云禄: hero(
    'lady',
    { hat: 'buns', face: 'lady-keen', brow: 'swift' },
    { torso: 'lady-armour', arm: 'plate', cape: 'sash', weapon: 'spear' },
    { metal: 'gold', trim: 'gold', cloth: '#3C8CBF', skin: pale, hair: black },
  ),
  西施: hero(
    'lady',
    { hat: 'peony', face: 'lady', brow: 'willow' },
    { torso: 'lady-robe', arm: 'silk', cape: 'sash', weapon: 'staff', held: 'silk' },
    { trim: 'silver', cloth: green, cloak: aqua, skin: pale, hair: black },
  ),
  虞姬: hero(
    'lady',
    { hat: 'diadem', face: 'lady-keen', brow: 'willow' },
    { torso: 'lady-dance', arm: 'silk', cape: 'sash', weapon: 'twin' },
    { metal: 'silver', trim: 'gold', cloth: violet, cloak: aqua, skin: fair, hair: black },
  ),
};

/** Returns the hero's own name from one that includes his clothes: 银鳞赵云 is 赵云. */
export function personOf(id: string): string {
  // An exact name needs no search. This also makes sure that a hero whose name ends with another
  // hero's name would still be found as himself.
  if (id in famousHeroes) return id;
  // Only the end of the name counts: 红妆貂蝉 gives 貂蝉, but 赵云_敌 is returned unchanged, so a suffix
  // has to be removed before the call. If several names fit, the one that comes first in the table
  // wins. A name that fits none is returned as it is, so the result is never undefined.
  return Object.keys(famousHeroes).find(name => id.endsWith(name)) ?? id;
}

/** Returns the fixed part of a hero's look. In other clothes he keeps his face and weapon. */
export function famousLook(id: string): Partial<HeroLook> {
  const person = personOf(id);
  // Heroes who aren't in the table get an empty look, which leaves all properties open.
  const known = famousHeroes[person]?.look ?? {};
  // Reached with a hero's own name and also with an unknown one, because personOf returns both
  // unchanged. For a famous hero this is the object from the table and not a copy, so callers must
  // not modify it.
  if (person === id) return known;
  // Takes out what belongs to the usual clothes. For 貂蝉 this leaves her hat, face, brow, weapon,
  // held, trim, skin and hair. The names before the rest are listed only to exclude them.
  const { torso, arm, leg, cape, metal, cloth, cloak, plume, ...own } = known;
  // The order matters: the cloak first gets the colour of the robe's cloth, then the robe's own
  // properties are applied, so a cloak that the robe defines wins. They can replace kept
  // properties as well. Clothes without an entry in robes add nothing; torso, cloth and the others
  // then stay open instead of falling back to the usual ones, and cloak is present but undefined.
  return { ...own, cloak: robes[id]?.cloth, ...robes[id] };
}
