import { BAG_ITEM_TYPE, ServerGoodsType } from '#app/enum/goods';
import type { TableName } from './table-names';

/** What the id of some goods tells about them. */
export interface GoodsRange {
  /** The lowest id, and the one after the highest. */
  from: number;
  to: number;
  kind?: BAG_ITEM_TYPE;
  serverKind?: ServerGoodsType;
  /** The tables that may hold the row, the first to be asked first. */
  tables?: readonly TableName[];
  /** A fragment has the row of the whole thing, whose id is this much lower. */
  wholeBelow?: number;
}

const items: readonly TableName[] = ['itemRef_2', 'itemRef_30'];
const beasts: readonly TableName[] = ['magicCubeRef', 'magicCubeIllusionRef'];
const wholeBelow = 100_000;
const { PLAYER_RES, ITEM, PET, EQUIP, EQUIP_DEBRIS, HERO, HERO_DEBRIS, RUNE } = BAG_ITEM_TYPE;
const { PET_MAGIC, PET_MAGIC_DEBRIS, TACTICS, NEW_RES, BEAUTY, HERO_BADGE, GEM, DECORATION } = BAG_ITEM_TYPE;
const { ASSISTANTMONSTER, ASSISTANTMONSTER_DEBRIS, SKYBOOKPLOY, JEWEL, CATILLA } = BAG_ITEM_TYPE;
const { BATTLE_HORSE, HERO_SKIN, HERO_WEAPON, WEAPON_DEBRIS, REFINE_CORE } = BAG_ITEM_TYPE;
const server = ServerGoodsType;

// biome-ignore format: a table is read in lines
const ranges: readonly GoodsRange[] = [
  { from: 100001, to: 200000, kind: PLAYER_RES, serverKind: server.playerRes, tables: ['playerResRef'] },
  { from: 200001, to: 300000, kind: ITEM, serverKind: server.item, tables: items },
  { from: 300001, to: 400000, serverKind: server.ornament },
  { from: 400001, to: 500000, kind: PET, serverKind: server.ornament_fragment },
  { from: 500001, to: 600000, serverKind: server.magic_cube },
  { from: 600001, to: 700000, kind: EQUIP, serverKind: server.equipment, tables: ['equipmentRef'] },
  { from: 700001, to: 799999, kind: EQUIP_DEBRIS, serverKind: server.equipment_fragment, tables: ['equipmentRef'], wholeBelow },
  { from: 800001, to: 900000, kind: HERO, serverKind: server.monster, tables: ['monsterRef'] },
  { from: 900001, to: 1000000, kind: HERO_DEBRIS, serverKind: server.mmonster_fragment, tables: ['monsterRef'], wholeBelow },
  { from: 1000001, to: 1100000, kind: RUNE, serverKind: server.rune, tables: ['runeRef'] },
  { from: 1100001, to: 1200000, kind: PET_MAGIC, serverKind: server.magic_cube_illusion, tables: beasts },
  { from: 1200001, to: 1300000, kind: PET_MAGIC_DEBRIS, serverKind: server.magic_cube_illusion_fragment, tables: beasts, wholeBelow },
  { from: 1300001, to: 1400000, kind: TACTICS, serverKind: server.tactics, tables: ['tacticsRef'] },
  { from: 1500001, to: 1600000, kind: NEW_RES, serverKind: server.sundries, tables: ['sundriesRef'] },
  { from: 1600001, to: 1700000, kind: BEAUTY, serverKind: server.maid, tables: ['maidRef'] },
  { from: 1700001, to: 1800000, kind: HERO_BADGE, serverKind: server.badge, tables: ['badgeRef'] },
  { from: 1800001, to: 1900000, kind: GEM, serverKind: server.gemstone, tables: ['gemstoneRef'] },
  { from: 1900001, to: 2000000, kind: DECORATION, serverKind: server.decoration, tables: ['decorationRef'] },
  { from: 2000001, to: 2100000, kind: ASSISTANTMONSTER, serverKind: server.assistant_monster, tables: ['assistantMonsterRef'] },
  { from: 2100001, to: 2200000, kind: ASSISTANTMONSTER_DEBRIS, serverKind: server.assistant_monster_fragment, tables: ['assistantMonsterRef'], wholeBelow },
  { from: 2200000, to: 2300000, kind: SKYBOOKPLOY, serverKind: server.sky_book_ploy, tables: ['skyBookPloyRef'] },
  { from: 2300001, to: 2399999, kind: JEWEL, serverKind: server.jewel, tables: ['preciousBeadRef'] },
  { from: 2400001, to: 2500000, kind: CATILLA, serverKind: server.catilla, tables: ['catillaRef'] },
  { from: 2500001, to: 2600000, kind: BATTLE_HORSE, serverKind: server.battleHorse, tables: ['battleHorseRef'] },
  { from: 2700001, to: 2799999, kind: HERO_SKIN },
  { from: 2900001, to: 2999999, kind: HERO_WEAPON, tables: ['immortalsRef'] },
  { from: 3000001, to: 3099999, kind: WEAPON_DEBRIS, tables: items },
  { from: 3100101, to: 3100416, kind: REFINE_CORE, tables: ['equipRefineCoreItemRef'] },
];

/** Nothing for an id that belongs to no goods. */
export function rangeOfGoods(id: number): GoodsRange | undefined {
  return ranges.find(({ from, to }) => id >= from && id < to);
}
