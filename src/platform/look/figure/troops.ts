/*
 * Builds the look of enemies from small partial looks that are spread over each other, where the
 * later one wins. A soldier combines an army with a weapon type, so neither needs a table of all
 * combinations. A captain starts from an army too, then gets shared armour and finally an entry of
 * his own. `troopLook` tries the captains first and splits the name only if there is none.
 */
import type { HeroLook } from './hero-look';

type Look = Partial<HeroLook>;

/**
 * Shared by several captains: as cloth, and as the plume of 曹洪.
 */
const red = '#B4332A';
/**
 * Serves both as the cloak of 严白虎 and as the hair of old captains, so a change affects both.
 */
const white = '#EDE9DF';
const ruddy = '#D79E70';
const dark = '#C98A5E';

/** Clothes that all soldiers of an army share. */
const armies: Readonly<Record<string, Look>> = {
  黄巾: { hat: 'band', torso: 'tunic', cape: 'split', metal: 'iron', cloth: '#B98A1E', plume: '#E9A63C' },
  西凉: { hat: 'fur', torso: 'leather', cape: 'fur', metal: 'iron', cloth: '#7A3350', plume: '#D0432D' },
  袁军: {
    hat: 'tassel',
    torso: 'lamellar',
    cape: 'plain',
    metal: 'gold',
    cloth: '#A0571E',
    plume: '#F1EEE6',
  },
  乌桓: { hat: 'hood', torso: 'leather', cape: 'fur', metal: 'bronze', cloth: '#5E3A2A', plume: '#E9A63C' },
  山越: { hat: 'straw', torso: 'tunic', cape: 'split', metal: 'iron', cloth: '#3F5B34', plume: '#4C9C78' },
  荆州: { hat: 'helm', torso: 'mirror', cape: 'plain', metal: 'bronze', cloth: '#2C6F86', plume: '#3C8CBF' },
  川军: { hat: 'turban', torso: 'scale', cape: 'plain', metal: 'bronze', cloth: '#2F7A66', plume: '#4C9C78' },
  曹军: { hat: 'tassel', torso: 'scale', cape: 'plain', metal: 'steel', cloth: '#24587C', plume: '#3C8CBF' },
  南蛮: { hat: 'mane', torso: 'beast', cape: 'fur', metal: 'bronze', cloth: '#8E2A22', plume: '#E9A63C' },
  魏军: {
    hat: 'plumes',
    torso: 'lamellar',
    cape: 'plain',
    metal: 'iron',
    cloth: '#31424A',
    plume: '#9560BE',
  },
};

/** Weapon and face of soldiers, by the second part of their name. */
const arms: Readonly<Record<string, Look>> = {
  盾兵: { weapon: 'shield', face: 'broad', brow: 'heavy', beard: 'boxed' },
  枪兵: { weapon: 'spear', face: 'young', brow: 'blade', beard: 'none' },
  弓手: { weapon: 'bow', face: 'man', brow: 'blade', beard: 'moustache' },
  术士: { weapon: 'staff', face: 'stern', brow: 'heavy', beard: 'long', torso: 'robe', arm: 'sleeve' },
};

/**
 * Spread into a captain's entry, where keys after the spread win: 丁奉 keeps the bare arms but
 * replaces the tunic with `bandaged`. The legs are not set, so the greaves from `armour` stay.
 */
const bare: Look = { torso: 'tunic', arm: 'bare' };
const furs: Look = { torso: 'leather', arm: 'fur' };
/**
 * Sets `leg` and `scarf` as well, because a captain in a court robe would otherwise keep the
 * greaves and scarf from `armour`.
 */
const robe: Look = { torso: 'court', arm: 'sleeve', leg: 'wrap', scarf: 'none' };

/**
 * Captains. They wear their army's colours with more armour than the soldiers. Keep the look in line with the large
 * drawings.
 */
const captains: Readonly<Record<string, readonly [army: string, look: Look]>> = {
  程远志: ['黄巾', { hat: 'turban', face: 'broad', beard: 'bristle', ...bare, weapon: 'sabre', skin: ruddy }],
  李傕: ['西凉', { hat: 'horns', face: 'scar', beard: 'fork', weapon: 'sabre', skin: ruddy }],
  华雄: ['西凉', { hat: 'helm', face: 'broad', beard: 'boxed', weapon: 'glaive', skin: dark }],
  纪灵: ['袁军', { hat: 'wings', face: 'man', beard: 'three', weapon: 'halberd' }],
  蹋顿: ['乌桓', { hat: 'steppe', face: 'paint', beard: 'droop', ...furs, weapon: 'bow', skin: ruddy }],
  严白虎: ['山越', { hat: 'crown', face: 'scar', beard: 'full', cape: 'fur', weapon: 'sabre', cloak: white }],
  颜良: ['袁军', { hat: 'helm', face: 'stern', beard: 'mighty', weapon: 'glaive' }],
  蔡瑁: ['荆州', { hat: 'cap', face: 'man', beard: 'goatee', torso: 'scale', weapon: 'axe' }],
  张任: ['川军', { hat: 'helm', face: 'stern', beard: 'goatee', weapon: 'bow', hair: '#6E6A66' }],
  夏侯渊: ['曹军', { hat: 'wings', face: 'man', beard: 'full', weapon: 'sword' }],
  孟获: ['南蛮', { hat: 'feathers', face: 'paint', beard: 'boxed', arm: 'bare', weapon: 'mace', skin: dark }],
  张郃: ['魏军', { hat: 'helm', face: 'man', beard: 'three', weapon: 'halberd', cloak: '#6E4AA8' }],
  孔秀: ['曹军', { hat: 'official', face: 'man', beard: 'three', ...robe, weapon: 'spear', cloth: red }],
  孟坦: [
    '曹军',
    {
      hat: 'helm',
      face: 'scar',
      beard: 'boxed',
      weapon: 'twin',
      cloth: red,
      cloak: '#2C8C8C',
      plume: '#E9A63C',
    },
  ],
  韩福: [
    '曹军',
    { hat: 'scholar', face: 'old', beard: 'three', ...robe, weapon: 'bow', cloth: '#7A2A46', hair: white },
  ],
  卞喜: [
    '曹军',
    { hat: 'bristle', face: 'scar', beard: 'fork', ...bare, weapon: 'mace', cloth: '#D98A2E', skin: dark },
  ],
  王植: [
    '曹军',
    { hat: 'official', face: 'old', beard: 'long', ...robe, weapon: 'staff', cloth: '#8FB0C4', hair: white },
  ],
  秦琪: ['曹军', { hat: 'band', face: 'scar', beard: 'none', ...furs, weapon: 'sabre', skin: ruddy }],
  张梁: [
    '黄巾',
    { hat: 'turban', face: 'man', beard: 'goatee', ...bare, weapon: 'staff', scarf: 'scarf-beads' },
  ],
  高顺: [
    '西凉',
    {
      hat: 'helm',
      face: 'stern',
      beard: 'none',
      torso: 'lamellar',
      weapon: 'spear',
      cloth: '#3A3D45',
      cloak: '#7A1F2B',
    },
  ],
  曹洪: [
    '曹军',
    { hat: 'tassel', face: 'broad', beard: 'full', weapon: 'sword', torso: 'scale', plume: red },
  ],
  马岱: [
    '西凉',
    {
      hat: 'tiger',
      face: 'man',
      beard: 'goatee',
      torso: 'lamellar',
      cape: 'fur',
      weapon: 'sabre',
      cloth: red,
    },
  ],
  蒋钦: [
    '荆州',
    {
      hat: 'turban',
      face: 'man',
      beard: 'droop',
      torso: 'leather',
      arm: 'bare',
      weapon: 'spear',
      cloth: '#2C8C8C',
    },
  ],
  李典: ['曹军', { hat: 'crown', face: 'man', beard: 'three', torso: 'mirror', weapon: 'sword' }],
  关平: [
    '川军',
    {
      hat: 'band',
      face: 'young',
      beard: 'none',
      torso: 'scale',
      weapon: 'glaive',
      metal: 'gold',
      cloth: '#2F7A4A',
    },
  ],
  丁奉: [
    '山越',
    {
      hat: 'fillet',
      face: 'old',
      beard: 'full',
      ...bare,
      torso: 'bandaged',
      weapon: 'twin',
      cloth: red,
      hair: white,
    },
  ],
};
/**
 * The layer between a captain's army and his own entry. It replaces the army's torso, so 华雄 wears
 * `beast` instead of the `leather` of 西凉. Hat, cape, metal, cloth and plume are left out and still
 * come from the army unless the captain sets them.
 */
const armour: Look = {
  torso: 'beast',
  arm: 'plate',
  leg: 'greave',
  brow: 'heavy',
  trim: 'gold',
  scarf: 'scarf',
  skin: '#EBBD92',
  hair: '#2A211F',
};

/** Names of all soldiers, such as 黄巾盾兵. */
export const soldiers = Object.keys(armies).flatMap(army => Object.keys(arms).map(arm => army + arm));

/** Splits a soldier's name: 黄巾盾兵 has the army 黄巾 and the weapon type 盾兵. */
export function partsOfName(soldier: string): [army: string, arm: string] {
  // Relies on every army's name having exactly two characters. A longer one in `armies` would be
  // cut in the wrong place, and its soldiers would have no look.
  return [soldier.slice(0, 2), soldier.slice(2)];
}

/**
 * Returns the look of an enemy by name: captains as listed, soldiers with their army's clothes and their own weapon.
 * `undefined` for others.
 */
export function troopLook(name: string): Look | undefined {
  // The empty array lets the destructuring work for names that are no captain's; both values are
  // `undefined` then.
  const [captainsArmy, captain] = captains[name] ?? [];
  if (captainsArmy) {
    // The order decides: army, then armour, then the captain's own entry. For 华雄 the skin from
    // `armour` gives way to `dark`, while the cloth #7A3350 of his army remains.
    const look = { ...armies[captainsArmy], ...armour, ...captain };
    // The cloak takes the colour of the cloth unless an entry sets one. This needs the merged
    // look: 孔秀 has red cloth of his own, so his cloak is red too and not the blue of 曹军. 张郃 keeps
    // his own #6E4AA8.
    return { cloak: look.cloth, ...look };
  }
  const [armyName, armName] = partsOfName(name);
  const [army, arm] = [armies[armyName], arms[armName]];
  // The weapon type comes after the army, so 黄巾术士 wears the `robe` of 术士 instead of the army's
  // `tunic`, but keeps its `band`. If either part is unknown, `&&` yields `undefined` instead of
  // half a look: 黄巾 alone has an army but an empty weapon type.
  return army && arm && { scarf: 'none', trim: 'copper', ...army, ...arm };
}
