/*
 * Maps the name of a bag page to a function that builds its cells from the current state of the
 * models. Each function fetches the goods when called, filters or sorts them where the page needs
 * it, and hands them to a helper that gives each its own cell or merges like ones. Nothing is
 * cached here, so a caller sees changes only by calling again.
 */
import { DI } from '#app/controller/di';
import { BAG_CLASSIFY_TYPE, BAG_ITEM_TYPE, ITEM_EFFECT_TYPE } from '#app/enum/goods';
import type { CmdItemVO } from '#app/generated/messages';
import {
  type BagEntry,
  type BagGoods,
  inCellsOfTheirOwn,
  inPiles,
  mergeShowGroup,
  mergeShowSkyBookGroup,
} from './bag-entry';
import { sortDebris, sortImmortal, sortItem, sortJewel } from './bag-orders';
import { BagPageName } from './bag-page-name';

/**
 * Keeps the literal type of the argument, because the result differs by page: some pages give a
 * plain list, others an object with separate lists, such as `gemDebris` and `gems`.
 */
const page = <Page extends BAG_CLASSIFY_TYPE>(type: Page) => DI.ModelMgr.ModelBag.getBagDataByBagType(type);

function items(isWanted: (item: CmdItemVO) => boolean): BagEntry[] {
  const all = page(BAG_CLASSIFY_TYPE.BAG_CLASSIFY_ITEM).filter(isWanted);
  // Piles are made before sorting, so 25,000 vouchers with a limit of 9999 are sorted as three
  // goods and fill three cells.
  return inCellsOfTheirOwn(sortItem(inPiles(all)));
}

/** Whether something comes out of it, of the player's choice or by chance. */
function isBox({ itemRefId }: CmdItemVO): boolean {
  // Goods without a row in the tables have no effect type, so they count as no box and land on the
  // item page.
  const { effectType } = DI.ModelMgr.ModelBag.getRefByRefId(itemRefId) ?? {};
  return effectType === ITEM_EFFECT_TYPE.SELE_OPTION || effectType === ITEM_EFFECT_TYPE.BOX;
}

function weapons(all: readonly BagGoods[]): BagEntry[] {
  return inCellsOfTheirOwn(sortImmortal(all));
}

/** What lies on each page of the bag, or on each part of it. What has no entry here is shown in another way. */
export const bagContents: { readonly [Name in BagPageName]?: () => BagEntry[] } = {
  // This filter and the next are exact opposites, so an item lies on one of the two pages and
  // never on both.
  [BagPageName.Item]: () => items(item => !isBox(item)),
  [BagPageName.Box]: () => items(isBox),

  [BagPageName.Equip]: () => mergeShowGroup(page(BAG_CLASSIFY_TYPE.BAG_CLASSIFY_EQUIP)),
  [BagPageName.Decoration]: () => inCellsOfTheirOwn(page(BAG_CLASSIFY_TYPE.BAG_CLASSIFY_DECORATION)),
  [BagPageName.SkybookPloy]: () => mergeShowSkyBookGroup(page(BAG_CLASSIFY_TYPE.BAG_CLASSIFY_SKYBOOKPLOY)),
  [BagPageName.AssistantMonster]() {
    const { assistantMonsterDebris, assistantMonsters } = page(
      BAG_CLASSIFY_TYPE.BAG_CLASSIFY_ASSISTANTMONSTER,
    );
    return inCellsOfTheirOwn([...sortDebris(assistantMonsterDebris), ...assistantMonsters]);
  },
  [BagPageName.Catilla]() {
    const { ModelCatilla } = DI.ModelMgr;
    // A tally without `data` counts as unworn too. `filter` returns a new array, so the sorting
    // below, which works in place, leaves the model's list in its order.
    const unworn = page(BAG_CLASSIFY_TYPE.BAG_CLASSIFY_CATILLA).filter(
      (tally: BagGoods) => !tally.data?.monsterId,
    );
    return inCellsOfTheirOwn(unworn.sort((a: BagGoods, b: BagGoods) => ModelCatilla.catillaSortFun(a, b)));
  },
  [BagPageName.Refine]: () => inCellsOfTheirOwn(page(BAG_CLASSIFY_TYPE.BAG_CLASSIFY_REFINE)),

  [BagPageName.Debris]: () => inCellsOfTheirOwn(sortDebris(page(BAG_CLASSIFY_TYPE.BAG_CLASSIFY_DEBRIS))),
  [BagPageName.Rune]: () => mergeShowGroup(page(BAG_CLASSIFY_TYPE.BAG_CLASSIFY_RUNE)),
  [BagPageName.Gem]() {
    const { gemDebris, gems } = page(BAG_CLASSIFY_TYPE.BAG_CLASSIFY_GEM);
    return [...inCellsOfTheirOwn(sortDebris(gemDebris)), ...mergeShowGroup(gems)];
  },
  [BagPageName.Jewel]: () => inCellsOfTheirOwn(sortJewel(page(BAG_CLASSIFY_TYPE.BAG_CLASSIFY_JEWEL))),

  [BagPageName.AllImmortals]() {
    const { ModelBag, ModelHeroImmortals } = DI.ModelMgr;
    const debris = ModelBag.getTlCmdItemVoByTlType([BAG_ITEM_TYPE.WEAPON_DEBRIS]);
    // Weapons and fragments are sorted separately, which keeps all fragments behind the weapons
    // whatever their quality.
    return [...weapons(ModelHeroImmortals.getTlCmdImmortalsVO(true)), ...inCellsOfTheirOwn(sortItem(debris))];
  },
  [BagPageName.CommonImmortals]: () => weapons(DI.ModelMgr.ModelHeroImmortals.getTlCommonImmortalsVO(true)),
  [BagPageName.SpecialImmortals]: () =>
    weapons(DI.ModelMgr.ModelHeroImmortals.getTlExclusiveImmortalsVO(true)),
  [BagPageName.ProfessionImmortals]: () =>
    weapons(DI.ModelMgr.ModelHeroImmortals.getTlProfessionImmortalsVO(true)),

  [BagPageName.BattleHorse]() {
    const { bhItems, bh } = page(BAG_CLASSIFY_TYPE.BAG_BATTLE_HORSE);
    return inCellsOfTheirOwn([...bhItems, ...bh]);
  },
};
