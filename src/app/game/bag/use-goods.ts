import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { BAG_ITEM_TYPE_CLICK, ITEM_EFFECT_TYPE } from '#app/enum/goods';

/** Leads to where some goods are used. Gives whether their tips can close: something else has taken their place. */
export function useGoods(refId: number, count: number): boolean {
  const { ModelBag, ModelTask } = DI.ModelMgr;
  const { CtrlBag, CtrlHero } = DI.CtrlMgr;
  const { effectType, effect: [first] = [], goto } = ModelBag.getRefByRefId(refId) ?? {};
  if (effectType === ITEM_EFFECT_TYPE.PERFECT_JEWEL) {
    CtrlBag.showPanelJewelGiftBag3({ refId, number: 1, limitNum: first?.number || 1 });
    return true;
  }
  switch (ModelBag.getBagShowPanelItemInfo(refId)) {
    case BAG_ITEM_TYPE_CLICK.TACTICS:
      CtrlHero.heroMain.load();
      return true;
    case BAG_ITEM_TYPE_CLICK.BATTLE_BAG_SKILL_CUSTOMIZATION:
      return customizeHorse(refId);
    case BAG_ITEM_TYPE_CLICK.RUNE_ATTR_SELECT:
      if (first?.refId) DI.CtrlMgr.getCtrlCompose(compose => compose.openRuneSelect(refId, first.refId));
      return !!first?.refId;
  }
  if (goto) ModelTask.openFuncByJumpId(goto);
  else CtrlBag.showPanelItemUse({ refId, number: count });
  return !!goto;
}

function customizeHorse(refId: number): boolean {
  const isOpen = DI.ModelMgr.ModelTask.checkOpen(eCARD_FUNCTION_TYPE.zhanma, false);
  if (isOpen) DI.CtrlMgr.CtrlBag.openBagBattleHorseSkilldingzhi({ refId, state: 1 });
  else DI.showTipFW('战马功能未开放，无法使用道具');
  return isOpen;
}
