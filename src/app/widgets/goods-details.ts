import { DI } from '#app/controller/di';
import { BAG_ITEM_TYPE, BAG_ITEM_TYPE_CLICK } from '#app/enum/goods';
import { LayerOrder } from '#framework/ui/layer-order';

/** The goods in a cell that was tapped. */
export interface ShownGoods {
  refId: number;
  star: number;
  count: number;
  /** Whether the player sees the count. */
  isCounted: boolean;
}

/** What there is to know about equipment and not about a piece that somebody owns. */
const onlyShown = 3;

/** Opens what tells about some goods: each kind has its own screen, all others share the tips of items. */
export async function showGoodsDetails(goods: ShownGoods): Promise<void> {
  const { refId, star } = goods;
  const { CtrlBag, CtrlEquip } = DI.CtrlMgr;
  switch (DI.ModelMgr.ModelBag.checkTypeById(refId)) {
    case BAG_ITEM_TYPE.EQUIP:
      CtrlEquip.EquipInfo.load({ equip: { equipmentRefId: refId }, state: onlyShown });
      break;
    case BAG_ITEM_TYPE.HERO:
    case BAG_ITEM_TYPE.HERO_DEBRIS:
      showHero(refId);
      break;
    case BAG_ITEM_TYPE.DECORATION:
      CtrlBag.BagDecorationInfo.load({ refId, hideBtn: true });
      break;
    case BAG_ITEM_TYPE.ASSISTANTMONSTER:
      CtrlBag.AssistantMonsterInfo.load({ refId, hideBtn: true, level: 1 });
      break;
    case BAG_ITEM_TYPE.ASSISTANTMONSTER_DEBRIS:
      CtrlBag.showAssistantDebrisInfo({ refId });
      break;
    case BAG_ITEM_TYPE.JEWEL:
      CtrlBag.showJewelDetail({ refId });
      break;
    case BAG_ITEM_TYPE.HERO_WEAPON:
      CtrlBag.showImmortalsDetails({ refId, star });
      break;
    case BAG_ITEM_TYPE.WEAPON_DEBRIS:
      CtrlBag.showImmortalsDebrisDetails(refId);
      break;
    case BAG_ITEM_TYPE.CATILLA: {
      const controller = await DI.CtrlMgr.getCtrlCatilla();
      controller?.showCatillaInfo({ refId });
      break;
    }
    default:
      showItem(goods);
  }
}

/** A fragment leads to its hero. */
function showHero(refId: number): void {
  const hero = DI.ModelMgr.ModelBag.getRefByRefId(refId);
  if (!hero) return;
  const data = { monsterRefId: hero.refId, star: hero.initialStar, level: 1 };
  DI.CtrlMgr.CtrlHero.bookInfo.loadAndSetLayer(LayerOrder.EjectLevel, { data, list: [] });
}

function showItem({ refId, star, count, isCounted }: ShownGoods): void {
  const { CtrlBag } = DI.CtrlMgr;
  const ploy = { type: 'item', refId, star };
  switch (DI.ModelMgr.ModelBag.getBagShowPanelItemInfo(refId)) {
    case BAG_ITEM_TYPE_CLICK.ITEM_GIT_BAG_SELECTED:
      CtrlBag.showPanelItemsGiftBag1({ refId, number: 0 });
      break;
    case BAG_ITEM_TYPE_CLICK.SKYBOOKPLOY:
      CtrlBag.skyBootkSkillInfo.load(ploy);
      break;
    case BAG_ITEM_TYPE_CLICK.BATTLE_BAG_SKILL_CUSTOMIZATION:
      CtrlBag.showItmeTipsByState({ resId: refId, num: count || undefined }, '神驹百炼简略');
      break;
    default:
      CtrlBag.showItmeTipsByState(isCounted ? { resId: refId, num: count } : { resId: refId }, '简略');
  }
}
