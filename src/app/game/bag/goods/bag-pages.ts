import { DI } from '#app/controller/di';
import { BAG_CLASSIFY_TYPE, BAG_ITEM_TYPE } from '#app/enum/goods';
import type { CmdItemVO } from '#app/generated/messages';
import { kindOfGoods } from './goods-kinds';

interface Wearable {
  readonly hadPutOn: boolean;
}

const {
  ITEM,
  TITLE,
  ITEM_PET_MAGIC,
  HERO_DEBRIS,
  HERO_DEBRIS_RANDOM,
  PET_MAGIC_DEBRIS,
  BEAUTY_DEBRIS,
  GEM_DEBRIS,
  ASSISTANTMONSTER_DEBRIS,
  BATTLE_HORSE_DEBRIS,
  BATTLE_BAG_SKILL_CUSTOMIZATION,
} = BAG_ITEM_TYPE;

/** What lies on each page of the bag. What heroes wear does not, except for the tallies. */
const pages = {
  [BAG_CLASSIFY_TYPE.BAG_CLASSIFY_ITEM]: () => [
    ...tacticsAsItems(),
    ...itemsOf([ITEM, TITLE, ITEM_PET_MAGIC]),
  ],

  [BAG_CLASSIFY_TYPE.BAG_CLASSIFY_EQUIP]: () =>
    DI.ModelMgr.ModelEquip.equips.filter((piece: { owner?: unknown }) => !piece.owner),

  [BAG_CLASSIFY_TYPE.BAG_CLASSIFY_DECORATION]: () => DI.ModelMgr.ModelDecoration.Decorations.filter(isUnworn),

  [BAG_CLASSIFY_TYPE.BAG_CLASSIFY_ASSISTANTMONSTER]: () => ({
    assistantMonsterDebris: itemsOf([ASSISTANTMONSTER_DEBRIS]),
    assistantMonsters: DI.ModelMgr.ModelAssistantMonster.tlAssistantMonster.filter(isUnworn),
  }),

  [BAG_CLASSIFY_TYPE.BAG_CLASSIFY_DEBRIS]: () =>
    itemsOf([HERO_DEBRIS, HERO_DEBRIS_RANDOM, PET_MAGIC_DEBRIS, BEAUTY_DEBRIS]),

  [BAG_CLASSIFY_TYPE.BAG_CLASSIFY_RUNE]: () =>
    DI.ModelMgr.ModelRune.Runes.filter((rune: { monsterUniqueId: number }) => rune.monsterUniqueId === 0),

  [BAG_CLASSIFY_TYPE.BAG_CLASSIFY_GEM]: () => ({
    gemDebris: itemsOf([GEM_DEBRIS]),
    gems: DI.ModelMgr.ModelGem.Gems.filter(isUnworn),
  }),

  [BAG_CLASSIFY_TYPE.BAG_CLASSIFY_SKYBOOKPLOY]: () => DI.ModelMgr.ModelSkyBook.tlSkyBookPloy.filter(isUnworn),

  [BAG_CLASSIFY_TYPE.HERO_DEBRIS_RECYCLE]: () => itemsOf([HERO_DEBRIS, HERO_DEBRIS_RANDOM]),

  [BAG_CLASSIFY_TYPE.BAG_CLASSIFY_JEWEL]: () =>
    DI.CacheMgr.getTlCmdPreciousBeadVO().filter(({ slot }) => slot === 0),

  [BAG_CLASSIFY_TYPE.BAG_CLASSIFY_CATILLA]: () => DI.ModelMgr.ModelCatilla.catillaList.slice(),

  [BAG_CLASSIFY_TYPE.BAG_CLASSIFY_REFINE]: () =>
    DI.ModelMgr.ModelHero.getTlCmdEquipRefineCoreVO()
      .slice()
      .sort((a, b) => b.level - a.level),

  [BAG_CLASSIFY_TYPE.BAG_BATTLE_HORSE]: () => ({
    bhItems: itemsOf([BATTLE_HORSE_DEBRIS, BATTLE_BAG_SKILL_CUSTOMIZATION]).sort(
      (a, b) => a.itemRefId - b.itemRefId,
    ),
    bh: DI.ModelMgr.ModelBattleHorse.getAllBattleHorseVO().filter(
      (horse: { monsterUniqueId?: number }) => !horse.monsterUniqueId,
    ),
  }),
};

export type BagPage<Page extends BAG_CLASSIFY_TYPE> = ReturnType<(typeof pages)[Page]>;

/** What lies on a page of the bag, in lists of their own; nothing for a page that there is not. */
export function bagPage<Page extends BAG_CLASSIFY_TYPE>(page: Page): BagPage<Page> | undefined {
  return pages[page]?.() as BagPage<Page> | undefined;
}

/** What lies in the bag of some kinds, in the order in which it came. */
export function itemsOf(kinds: readonly BAG_ITEM_TYPE[]): CmdItemVO[] {
  return DI.CacheMgr.getTlCmdItemVO().filter(({ itemRefId, count }) => {
    const kind = count ? kindOfGoods(itemRefId) : undefined;
    return kind !== undefined && kinds.includes(kind);
  });
}

/** Books of tactics have records of their own, but lie among the items. */
function tacticsAsItems(): CmdItemVO[] {
  return DI.CacheMgr.getTlCmdTacticsVO()
    .filter(({ number }) => number > 0)
    .map(book => ({ itemRefId: book.refId, count: book.number, lock: false, new: book.new }));
}

function isUnworn({ hadPutOn }: Wearable): boolean {
  return !hadPutOn;
}
