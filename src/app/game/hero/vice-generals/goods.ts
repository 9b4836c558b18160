/*
 * Tells the goods widgets and the bag how to count, draw, open and list vice generals and their
 * fragments. The bag's lists, its page and the badge for new goods draw on the same two helpers,
 * so they agree on what belongs in the bag: the fragments, and the vice generals that no hero has.
 * The helpers are functions because the data must be read at the time of the call.
 */
import { DI } from '#app/controller/di';
import { BAG_CLASSIFY_TYPE, BAG_ITEM_TYPE } from '#app/enum/goods';
import type { ListsOf } from '#app/game/bag/inventory/bag-lists';
import { sortDebris } from '#app/game/bag/main/bag-orders';
import type { BagPages } from '#app/game/bag/main/bag-page';
import { BagPageName } from '#app/game/bag/main/bag-page-name';
import type { GoodsKinds } from '#app/widgets/goods/goods-kind';

export const kinds: GoodsKinds = {
  ASSISTANTMONSTER: {
    cell: 'fuJiang',
    // Counts assigned copies too, unlike `unworn`: with three copies, one of them assigned, the
    // result is 3.
    count: refId =>
      DI.CacheMgr.getTlCmdAssistantMonsterVO().filter(general => general.assistantMonsterRefId === refId)
        .length,
    show: (widget, { refId, goods: { level } }) => widget.updateByRefId(refId, undefined, undefined, level),
    open: ({ refId, goods: { uniqueId: uid, level } }) =>
      DI.CtrlMgr.CtrlBag.AssistantMonsterInfo.load({ refId, uid, level }),
    // Shows the kind rather than an owned copy, hence no `uid`, no buttons and level 1.
    showDetails: ({ refId }) =>
      DI.CtrlMgr.CtrlBag.AssistantMonsterInfo.load({ refId, hideBtn: true, level: 1 }),
  },
  ASSISTANTMONSTER_DEBRIS: {
    isDebris: true,
    cell: 'fuJiang',
    open: ({ refId }) => DI.CtrlMgr.CtrlBag.showAssistantDebrisInfo({ refId, isShowBtn: true }),
    showDetails: ({ refId }) => DI.CtrlMgr.CtrlBag.showAssistantDebrisInfo({ refId }),
  },
};

const fragments = () => DI.ModelMgr.ModelBag.getTlCmdItemVoByType(BAG_ITEM_TYPE.ASSISTANTMONSTER_DEBRIS);
const unworn = () => DI.ModelMgr.ModelAssistantMonster.tlAssistantMonster.filter(({ hadPutOn }) => !hadPutOn);

export const lists = {
  [BAG_CLASSIFY_TYPE.BAG_CLASSIFY_ASSISTANTMONSTER]: () => ({
    assistantMonsterDebris: fragments(),
    assistantMonsters: unworn(),
  }),
};

/**
 * Derives the types from `lists`, so a list added there is typed without a change here.
 */
declare module '#app/game/bag/inventory/bag-lists' {
  interface BagLists extends ListsOf<typeof lists> {}
}

export const pages: BagPages = {
  [BagPageName.AssistantMonster]: {
    partOf: BagPageName.BaoWu,
    // Fragments come first in their own order; the vice generals follow in the order of the
    // model's list.
    contents: () => [...sortDebris(fragments()), ...unworn()],
    buttons: '副将',
    actions: { btn_fujiang_one_resolve: () => DI.CtrlMgr.CtrlBag.AssistantMonsterOneSplit.load() },
    readyBadge: { name: 'RDBagAssistantMonsterPeice', fragments },
    newBadge: { name: 'RDBagAssistantMonsterNew', lists: () => [fragments(), unworn()] },
  },
};
