import { DI } from '#app/controller/di';
import { BAG_ITEM_TYPE_CLICK } from '#app/enum/goods';
import type { OwnedGem } from '../floats/bag-gem-info';
import type { BagEntry } from './bag-entry';

type ByTapKind<Value> = { readonly [Kind in BAG_ITEM_TYPE_CLICK]?: Value };

/** The page of the tips for goods that have no screen of their own. It decides what can be done with them. */
const tips: ByTapKind<string> = {
  [BAG_ITEM_TYPE_CLICK.ITEM_RANDOM]: '礼包随机道具',
  [BAG_ITEM_TYPE_CLICK.TACTICS]: '战法道具',
  [BAG_ITEM_TYPE_CLICK.HERO_DEBRIS]: '武将碎片',
  [BAG_ITEM_TYPE_CLICK.HERO_RANDOM_DEBRIS]: '随机碎片',
  [BAG_ITEM_TYPE_CLICK.GEM_DEBRIS]: '宝石碎片',
  [BAG_ITEM_TYPE_CLICK.BEAUTY_DEBRIS]: '宝石碎片',
  [BAG_ITEM_TYPE_CLICK.PET_MAGIC_DEBRIS]: '宝石碎片',
  [BAG_ITEM_TYPE_CLICK.BATTLE_HORSE_DEBRIS]: '战马碎片',
  [BAG_ITEM_TYPE_CLICK.BATTLE_BAG_SKILL_CUSTOMIZATION]: '神驹百炼',
  [BAG_ITEM_TYPE_CLICK.RUNE]: '简略',
};

/** Equipment of the player, as its tips call it. */
const inBag = 2;

/** The screens of all other goods. */
const screens: ByTapKind<(entry: BagEntry) => unknown> = {
  [BAG_ITEM_TYPE_CLICK.ITEM_GIT_BAG_SELECTED]: ({ refId, count }) =>
    DI.CtrlMgr.CtrlBag.showPanelItemsGiftBag1({ refId, number: count }),

  [BAG_ITEM_TYPE_CLICK.EQUIP_NORMAL]({ goods, count }) {
    const equip = DI.ModelMgr.ModelEquip.getEquipVo(goods.equipId);
    DI.CtrlMgr.CtrlEquip.EquipInfo.load({ equip, state: inBag, num: count });
  },

  [BAG_ITEM_TYPE_CLICK.GEM]: ({ goods }) => DI.CtrlMgr.CtrlBag.BagGemInfo.load(goods as OwnedGem),

  [BAG_ITEM_TYPE_CLICK.DECORATION]: ({ refId, goods }) =>
    DI.CtrlMgr.CtrlBag.BagDecorationInfo.load({ refId, id: goods.uniqueId }),

  [BAG_ITEM_TYPE_CLICK.ASSISTANTMONSTER]: ({ refId, goods: { uniqueId: uid, level } }) =>
    DI.CtrlMgr.CtrlBag.AssistantMonsterInfo.load({ refId, uid, level }),

  [BAG_ITEM_TYPE_CLICK.ASSISTANTMONSTER_DEBRIS]: ({ refId }) =>
    DI.CtrlMgr.CtrlBag.showAssistantDebrisInfo({ refId, isShowBtn: true }),

  [BAG_ITEM_TYPE_CLICK.SKYBOOKPLOY]: ({ goods: { uniqueId = 0 } }) =>
    DI.CtrlMgr.CtrlBag.skyBootkSkillInfo.load(uniqueId),

  [BAG_ITEM_TYPE_CLICK.JEWEL]: ({ goods }) =>
    DI.CtrlMgr.CtrlBag.showJewelDetail({ uid: goods.beadUniqueId, showBtn: true }),

  [BAG_ITEM_TYPE_CLICK.CATILLA]: ({ goods }) =>
    DI.CtrlMgr.getCtrlCatilla(tallies => tallies.showCatillaInfo({ uid: goods.data?.id, showBtn: true })),

  [BAG_ITEM_TYPE_CLICK.BATTLE_HORSE]: ({ refId, goods }) =>
    DI.CtrlMgr.CtrlBattleHorse.openBattleHorseInfo({ refId, state: '来源', vo: goods.vo }),

  [BAG_ITEM_TYPE_CLICK.HERO_WEAPON]: ({ refId, goods }) =>
    DI.CtrlMgr.CtrlBag.showImmortalsDetails({ refId, star: goods.star, vo: goods, showBtn: true }),

  [BAG_ITEM_TYPE_CLICK.WEAPON_DEBRIS]: ({ refId }) => DI.CtrlMgr.CtrlBag.showImmortalsDebrisDetails(refId),

  [BAG_ITEM_TYPE_CLICK.REFINE_CORE]: ({ refId, goods: { uniqueId: id = 0 } }) =>
    DI.CtrlMgr.CtrlHero.openLayerEquipRefineItemInfo({ refId, number: 1, id }, true),
};

/** Opens what tells about goods of the bag and what can be done with them. */
export function openGoods(entry: BagEntry): void {
  const { refId, count } = entry;
  const kind = DI.ModelMgr.ModelBag.getBagShowPanelItemInfo(refId);
  const screen = screens[kind];
  if (screen) screen(entry);
  else DI.CtrlMgr.CtrlBag.showItmeTipsByState({ resId: refId, num: count }, tips[kind] ?? '普通道具');
}
