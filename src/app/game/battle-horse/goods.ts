/*
 * Describes to the bag and the goods widgets how horses, their fragments and their skill items
 * behave: how they are counted, drawn, tapped and listed. The exported tables hold functions that
 * read the caches and models when called, so what they return follows the current state. The same
 * open check guards both the use of a skill item and the bag page of horses.
 */
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { BAG_CLASSIFY_TYPE, BAG_ITEM_TYPE, BAG_ITEM_TYPE_CLICK } from '#app/enum/goods';
import type { ListsOf } from '#app/game/bag/inventory/bag-lists';
import type { BagEntry, BagGoods } from '#app/game/bag/main/bag-entry';
import type { BagPages } from '#app/game/bag/main/bag-page';
import { BagPageName } from '#app/game/bag/main/bag-page-name';
import type { CmdBattleHorseVO } from '#app/generated/messages';
import type { GoodsKinds, GoodsTaps, ItemEffects } from '#app/widgets/goods/goods-kind';

/** Items that let the player choose a skill for horses. */
const skillItems: GoodsTaps = {
  tapKind: BAG_ITEM_TYPE_CLICK.BATTLE_BAG_SKILL_CUSTOMIZATION,
  tips: '神驹百炼',
  // A count of 0 is passed on as undefined, so the tip gets no number instead of a zero.
  showDetails: ({ refId, count }) =>
    DI.CtrlMgr.CtrlBag.showItmeTipsByState({ resId: refId, num: count || undefined }, '神驹百炼简略'),
  // Returns whether the item could be used: while the feature is closed, the player gets a tip and
  // the result is false.
  use(refId) {
    const isOpen = hasHorses();
    if (isOpen) DI.CtrlMgr.CtrlBag.openBagBattleHorseSkilldingzhi({ refId, state: 1 });
    else DI.showTipFW('战马功能未开放，无法使用道具');
    return isOpen;
  },
};

export const kinds: GoodsKinds = {
  BATTLE_HORSE: {
    cell: 'battlehorse',
    isNameless: true,
    isSilent: true,
    // Each horse is a record of its own, so the amount is the number of records with this id:
    // three horses with the same refId count as 3.
    count: refId => DI.CacheMgr.getTlCmdBattleHorseVO().filter(horse => horse.refId === refId).length,
    facts: { more: ({ desc }) => ({ actsOn: desc }) },
    // The text is the description of the horse's skill. If either row is missing, the optional
    // chaining gives undefined.
    text(refId) {
      const skill = DI.Ref.RefMgrbattleHorseRef.getRef('refId', refId)?.skill;
      return DI.Ref.RefMgrskillRef.getRef('id', skill)?.desc;
    },
    show: (widget, { refId, goods: { level } }) => widget.updateByRefId(refId, 1, 0, level),
    open: ({ refId, goods: { vo } }: BagEntry<BagGoods & { vo: CmdBattleHorseVO }>) =>
      DI.CtrlMgr.CtrlBattleHorse.openBattleHorseInfo({ refId, state: '来源', vo }),
  },
  BATTLE_HORSE_DEBRIS: { tips: '战马碎片' },
  BATTLE_BAG_SKILL_CUSTOMIZATION: skillItems,
};

export const effects: ItemEffects = { BATTLE_HORSE_SKILL: skillItems };

export const lists = {
  // Fragments and skill items come sorted by ascending id. Horses with a rider are left out, so
  // only free ones appear in the bag.
  [BAG_CLASSIFY_TYPE.BAG_BATTLE_HORSE]: () => ({
    bhItems: DI.ModelMgr.ModelBag.getTlCmdItemVoByTlType([
      BAG_ITEM_TYPE.BATTLE_HORSE_DEBRIS,
      BAG_ITEM_TYPE.BATTLE_BAG_SKILL_CUSTOMIZATION,
    ]).sort((a, b) => a.itemRefId - b.itemRefId),
    bh: DI.ModelMgr.ModelBattleHorse.getAllBattleHorseVO().filter(horse => !horse.monsterUniqueId),
  }),
};

declare module '#app/game/bag/inventory/bag-lists' {
  interface BagLists extends ListsOf<typeof lists> {}
}

export const pages: BagPages = {
  [BagPageName.BattleHorse]: {
    isOpen: hasHorses,
    // Reads the lists afresh on each call and puts the items ahead of the horses.
    contents() {
      const { bhItems, bh } = lists[BAG_CLASSIFY_TYPE.BAG_BATTLE_HORSE]();
      return [...bhItems, ...bh];
    },
    backButtons: '战马',
    actions: { 按钮_战马_返回: () => DI.CtrlMgr.CtrlBag.BagMain.unload() },
    newBadge: { name: 'RDBagBattleHorse' },
  },
};

function hasHorses(): boolean {
  return DI.ModelMgr.ModelTask.checkOpen(eCARD_FUNCTION_TYPE.zhanma, false);
}
