type Words<Text extends string> = Text extends `${infer First} ${infer Rest}`
  ? [First, ...Words<Rest>]
  : [Text];

/** Splits a text at its spaces. The compiler knows the resulting words. */
function words<const Text extends string>(text: Text): Words<Text> {
  return text.split(' ') as Words<Text>;
}

/**
 * Possible parts by kind of hero. Each value names a drawing: the hat `helm` is `figure/hat-helm`. `none` is listed
 * twice to make it more likely. Caution: a new value changes the look of existing heroes.
 */
export const heroParts = {
  war: {
    hat: words('helm wings plumes tassel horns tiger mask crown band turban fur hood mane fillet straw'),
    face: words('man young broad old stern scar patch paint'),
    brow: words('blade heavy flame'),
    beard: words('moustache curl goatee droop three long full boxed fork braid none none'),
    torso: words('scale mirror lamellar beast leather tunic'),
    cape: words('plain split fur'),
    weapon: words('spear halberd glaive sword sabre axe mace bow crossbow shield twin'),
    scarf: words('scarf scarf-long none'),
  },
  sage: {
    hat: words('scholar kerchief official lotus crown'),
    face: words('man young old stern'),
    brow: words('calm worn blade'),
    beard: words('three long goatee droop moustache none'),
    torso: words('robe court'),
    cape: words('plain sash'),
    weapon: words('fan staff scroll lute sword'),
    scarf: words('none none scarf-beads'),
  },
  lady: {
    hat: words('buns diadem phoenix peony ribbon steppe'),
    face: words('lady lady-keen lady-war'),
    brow: words('willow swift'),
    beard: words('none'),
    torso: words('lady-armour lady-robe lady-dance'),
    cape: words('plain sash'),
    weapon: words('spear sword bow twin fan lute staff'),
    scarf: words('none'),
  },
} as const;

export type HeroKind = keyof typeof heroParts;
type Part<Slot extends keyof (typeof heroParts)['war']> = (typeof heroParts)[HeroKind][Slot][number];

/** The values listed here are only for famous heroes, `king` for rulers. They are never chosen randomly. */
export type Hat = Part<'hat'> | 'king' | 'pheasant' | 'cap' | 'bristle' | 'feathers' | 'jade' | 'ruler';
export type Face = Part<'face'>;
export type Brow = Part<'brow'>;
export type Beard = Part<'beard'> | 'mighty' | 'bristle';
export type Torso = Part<'torso'> | 'bandaged';
export type Cape = Part<'cape'>;
export type Weapon = Part<'weapon'>;
export type Scarf = Part<'scarf'>;

/** The weapon that a famous hero holds, if it differs from the one that determines his movements. */
export type HeldWeapon = 'feathers' | 'moon' | 'hammer' | 'rod' | 'silk';

const heavyArms = words('plate horned winged');
const sleeves = words('sleeve');
const silk = words('silk');
const wrapped = words('wrap');
const boots = words('boot greave');
const slim = words('slim');

/** Possible arms and legs by torso. */
export const limbsByTorso = {
  scale: { arm: heavyArms, leg: boots },
  mirror: { arm: heavyArms, leg: boots },
  lamellar: { arm: heavyArms, leg: boots },
  beast: { arm: heavyArms, leg: boots },
  leather: { arm: words('fur'), leg: words('boot') },
  tunic: { arm: words('bare'), leg: wrapped },
  bandaged: { arm: words('bare'), leg: wrapped },
  robe: { arm: sleeves, leg: wrapped },
  court: { arm: sleeves, leg: wrapped },
  'lady-armour': { arm: words('plate cloth'), leg: slim },
  'lady-robe': { arm: silk, leg: slim },
  'lady-dance': { arm: silk, leg: slim },
} as const satisfies Record<Torso, object>;

export type Arm = (typeof limbsByTorso)[Torso]['arm'][number];
export type Leg = (typeof limbsByTorso)[Torso]['leg'][number];

/** Visible hair by hat. Other hats hide it. */
export const hairByHat: { readonly [hat in Hat]?: string } = {
  crown: 'long',
  pheasant: 'long',
  lotus: 'long',
  band: 'tail',
  ribbon: 'tail',
  ruler: 'tail',
  mane: 'wild',
  buns: 'lady',
  diadem: 'lady',
  phoenix: 'lady',
  feathers: 'lady',
  jade: 'lady',
  peony: 'loose',
  steppe: 'braids',
};

/** Arms with shoulder armour that a portrait shows. */
export const armsWithShoulders: readonly Arm[] = ['plate', 'horned', 'winged', 'fur'];
