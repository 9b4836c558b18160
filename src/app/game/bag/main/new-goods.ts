import { DI } from '#app/controller/di';
import { BAG_ITEM_TYPE, ServerGoodsType } from '#app/enum/goods';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { isBagRecord } from '../goods/seen-marks';
import { RDBagNew } from '../rd-bag-new';
import type { BagEntry, BagGoods } from './bag-entry';

/** The badge that tells of new gear of each kind. Other kinds are never marked. */
const badges = {
  [BAG_ITEM_TYPE.EQUIP]: RedDotType.RDBagEquipNew,
  [BAG_ITEM_TYPE.RUNE]: RedDotType.RDBagRuneNew,
  [BAG_ITEM_TYPE.GEM]: RedDotType.RDBagGemNew,
  [BAG_ITEM_TYPE.DECORATION]: RedDotType.RDBagDecorationNew,
  [BAG_ITEM_TYPE.ASSISTANTMONSTER]: RedDotType.RDBagAssistantMonsterNew,
  [BAG_ITEM_TYPE.SKYBOOKPLOY]: RedDotType.RDBagSkyBookPloyNew,
  [BAG_ITEM_TYPE.JEWEL]: RedDotType.RDBagJewelNew,
  [BAG_ITEM_TYPE.CATILLA]: RedDotType.RDBagCatilla,
  [BAG_ITEM_TYPE.BATTLE_HORSE]: RedDotType.RDBagBattleHorse,
} as const satisfies { readonly [Kind in BAG_ITEM_TYPE]?: RedDotType };

/** Whether something in a cell is new and the player has not tapped on it yet. */
export function hasNewGoods({ refId, stack }: BagEntry): boolean {
  const { ModelBag, ModelRedDot } = DI.ModelMgr;
  const kind = ModelBag.checkTypeById(refId) as keyof typeof badges;
  const badge = isBagRecord(stack[0]) ? RedDotType.RDBagItemNew : badges[kind];
  const rule = badge && ModelRedDot.getRD(badge, RDBagNew);
  return !!rule && stack.some((goods: BagGoods) => rule.getNewByVo(goods));
}

/** Tells the server at which new goods the player has looked. Until it answers they are told again each time. */
export function callReadNew(): void {
  const { ModelBag } = DI.ModelMgr;
  for (const [kind, marks] of ModelBag.bagViewItemHadClickedNew) {
    const refIds = marks.flatMap(({ refId }) => refId ?? []);
    const ids = marks.flatMap(({ ids }) => ids ?? []);
    // Fragments of weapons have no kind of their own there: they lie among the items.
    void ModelBag.CmdItemReadNewReqMsg(kind ?? ServerGoodsType.item, refIds, ids);
  }
}
