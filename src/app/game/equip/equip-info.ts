/*
 * Shows one piece of equipment in a popup, with buttons for what can be done with it. `show` fills
 * the head, the attributes, the slot bonuses, the refining part and the suit, and binds the
 * buttons last. Changing, choosing a hero, raising and washing open another screen and unload this
 * one. Taking off and selling leave the popup open until an event reports success. `wash` reads
 * the `refining` part that `show` creates, so `show` must have run before.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { EquipInfoState, EquipPutOnOrTakeOffType } from '#app/enum/equip';
import { showCell } from '#app/game/bag/item-cell';
import { GoodsPopup } from '#app/game/bag/popups/goods-popup';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { EquipProVO } from '#app/utils/attributes/equip-pro-vo';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { factsOf } from '#app/widgets/goods/goods-facts';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { Equip } from './equip';
import { RefiningPart } from './refining-part';
import { showSuit } from './show-suit';

interface EquipInfoParams {
  equip: Equip;
  /**
   * Selects the page of the `state` controller. A value that the enum doesn't contain is shown as
   * `onHero`.
   */
  state: EquipInfoState;
  /** Number of pieces that can be sold. */
  num?: number;
  /** Hero whose refining and smelting levels are shown. */
  cmdMonsterVO?: CmdMonsterVO;
}

/** Names of the four equipment slots, by type. */
const slotNames = ['武器', '将印', '盔甲', '手镯'];

/** Popup with the details of a piece of equipment. */
export class EquipInfo extends GameLayerProxy<EquipInfoParams> {
  override getUIClass = () => LayerEquipInfo;
  override getUrl = () => 'ui://装备天命工坊/组件_装备tips';
}

class LayerEquipInfo extends GoodsPopup<EquipInfoParams> {
  override readonly tables = ['equipmentSuitRef', 'equipRefineConfigRef'] as const;

  /**
   * Assigned in `show`, so the `!` holds only from then on. `wash` asks it whether washing is
   * possible.
   */
  private refining!: RefiningPart;

  protected override refIdOf({ equip }: EquipInfoParams): number {
    return equip.itemRefId;
  }

  override enter(): void {
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    // `takeOff` relies on this event, which is dispatched after the server has accepted the
    // request. A refused request leaves the popup open.
    this.listen(DI.DIEvent, DIEventType.EQUIP_CLOSE_INFO, this.unload);
    // The event carries no piece, so any sale closes the popup.
    this.listen(DI.DIEvent, DIEventType.EQUIP_SELL, this.unload);
  }

  protected override show(): void {
    const { com } = this;
    const { equip, state, cmdMonsterVO: hero } = this.shown;
    // The refining level is looked up by hero and slot type, not by piece. A piece without a `ref`
    // falls back to type 1, and without a hero the level is 0.
    const type = equip.ref?.type ?? 1;
    this.showHead(equip, hero ? DI.ModelMgr.ModelHero.getEquipeRefineLv(hero, type) : 0);
    this.showBase(equip);
    this.showSlots(equip);
    this.refining = new RefiningPart(com, this.proxy, equip, hero);
    com.setSelectedPage('套装属性', showSuit(com.tm('组件_套装属性'), equip, hero));
    // Tests the name that the enum gives for the number, not the number itself, so a state with
    // the value 0 counts as valid too.
    com.setSelectedPage('state', `${EquipInfoState[state] ? state : EquipInfoState.onHero}`);
    this.bindButtons();
  }

  // ---- Details

  private showHead({ itemRefId, ref }: Equip, refineLevel: number): void {
    const { com } = this;
    const { name, actsOn, desc } = factsOf(itemRefId);
    showCell(com, itemRefId, factsOf(itemRefId), { cell: 'com_icon' });
    // For example, the name 精铁剑 with level 0 gives 精铁剑【精炼+0】.
    const words = StringUtil.format(FW.G_W('{0}【精炼+{1}】'), FW.G_W(name), refineLevel);
    // Needs no quality colour, because the background shows it.
    com.tm('lb_name').text = words;
    com.tm('lb_type').text = FW.G_W(actsOn);
    com.tm('lb_score').text = StringUtil.format(FW.G_W('评分：{0}'), Math.floor(ref?.score ?? 0));
    com.tm2('com_desc.lb_desc').text = FW.G_W(desc);
  }

  private showBase(equip: Equip): void {
    const list = this.com.tm('list_attribute_nm', List);
    list.init(this, (_index, row: Component, attribute: EquipProVO) => {
      row.tm('lb_title1').text = attribute.getTitle;
      row.tm('lb_value1').text = `+${attribute.getValue}`;
      row.tm('ld_icon').icon = GameConsts.getAttrIcon(attribute.type);
    });
    list.update(DI.ModelMgr.ModelEquip.getProsAllByEquip(equip));
    list.fitContent();
  }

  /** Shows the bonus of each filled slot. For a piece that nobody wears, shows only that of its own slot. */
  private showSlots({ owner, itemRefId, ref }: Equip): void {
    const { ModelEquip } = DI.ModelMgr;
    // Undefined if the piece has no owner or the cache has no record of that hero. Both cases are
    // then treated as a piece that nobody wears.
    const wearer = owner && DI.CacheMgr.getCmdMonsterVO(owner.monsterUniqueId);
    const worn = wearer?.equipments.map(({ equipmentRefId }) => equipmentRefId) ?? [];
    const given = slotNames.map((_name, at) => {
      // Slot types count from 1 but the names from 0, so 盔甲 at index 2 is type 3.
      const isHere = (refId: number) => DI.Ref.RefMgrequipmentRef.getRef('refId', refId)?.type === at + 1;
      const refId = wearer ? worn.find(isHere) : ref?.type === at + 1 ? itemRefId : undefined;
      // A slot without a piece stays undefined in the array. The four positions must be kept,
      // because the index decides which row is filled.
      return refId ? ModelEquip.getExtProsAllByEquip2(refId) : undefined;
    });
    for (const [at, attribute] of given.entries()) this.showSlot(at, attribute, !!wearer);
    // A hero with pieces in two of the slots gets （2/4）. For a piece that nobody wears, the count
    // is at most 1 and just decides whether the section appears.
    const active = given.filter(Boolean).length;
    this.com.tm('lb_active_num').text = wearer ? `（${active}/${slotNames.length}）` : '';
    this.com.setSelectedPage('部位属性', !!wearer || active > 0);
  }

  private showSlot(at: number, attribute: EquipProVO | undefined, showsEmpty: boolean): void {
    const row = this.com.tm(`com_attribute_${at + 1}`);
    // A worn piece shows the empty slots as well, so the player sees what is still inactive.
    // Otherwise rows without a bonus are hidden.
    row.visible = !!attribute || showsEmpty;
    row.setSelectedPage('属性类型', '部位属性');
    row.setSelectedPage('激活', !!attribute);
    for (const name of ['lb_active', 'lb_active_green']) {
      row.tm(name).text = StringUtil.format(FW.G_W('({0}激活)'), FW.G_W(slotNames[at]));
    }
    row.tm('lb_title').text = attribute?.getTitle ?? '';
    row.tm('lb_value').text = attribute ? `+${attribute.getValue}` : '';
    row.tm('ld_icon').icon = attribute ? GameConsts.getAttrIcon(attribute.type) : '';
  }

  // ---- Buttons

  private bindButtons(): void {
    const { com } = this;
    const { equip, num = 1 } = this.shown;
    const { itemRefId } = equip;
    const { ModelEquip } = DI.ModelMgr;
    // Recasting takes precedence, so at most one of the two buttons is visible. Both can share
    // `raise`, because the upgrade popup makes the same check to choose its request.
    const canRecast = ModelEquip.getCanEquipReset(itemRefId);
    com.tm('按钮_重铸').visible = canRecast;
    com.tm('按钮_进阶').visible = !canRecast && ModelEquip.getTlEquipUpgradeItem(itemRefId).length > 0;
    for (const name of ['按钮_重铸', '按钮_进阶']) com.tm(name).setClick(this.raise, this);
    com.tm('btn_wash').setClick(this.wash, this);
    com.tm('btn_put_down').setClick(this.takeOff, this);
    com.tm('btn_change').setClick(this.change, this);
    com.tm('btn_put_on').setClick(this.toHeroes, this);
    com
      .tm('btn_sell')
      .setClick(() => DI.CtrlMgr.CtrlBag.showPanelItemSell({ refId: itemRefId, number: num }));
  }

  private takeOff(): void {
    const { equip } = this.shown;
    // The request needs the hero's id, so a piece without an owner can't be taken off.
    if (!equip.owner) {
      this.error('nobody wears it', equip.itemRefId);
      return;
    }
    void DI.ModelMgr.ModelEquip.CmdEquipmentPutOnOrTakeOffReqMsg(
      EquipPutOnOrTakeOffType.TakeOff,
      equip.uniqueId,
      equip.owner.monsterUniqueId,
    );
  }

  private change(): void {
    // Read before `unload`, so that the next popup doesn't depend on the state of this one. If the
    // owner or `ref` is missing, the popup just closes.
    const { owner, ref } = this.shown.equip;
    this.unload();
    if (owner && ref) {
      DI.CtrlMgr.CtrlEquip.EquipPutOnDown.load({
        monsterUniqueId: owner.monsterUniqueId,
        equipType: ref.type,
      });
    }
  }

  /** Opens the list of heroes, where the player can choose who wears the piece. */
  private toHeroes(): void {
    DI.CtrlMgr.CtrlHero.heroMain.load();
    this.unload();
  }

  private raise(): void {
    DI.CtrlMgr.CtrlEquip.openLayerEquipUpgrade(this.shown.equip);
    this.unload();
  }

  private wash(): void {
    const { equip, cmdMonsterVO: hero } = this.shown;
    // Washing is opened for a hero and an equipment id, so it needs a hero as well as an unlocked
    // attribute. The same tip covers both cases.
    if (!hero || !this.refining.canWash) {
      DI.showTipFW('没有解锁精炼附加属性，无法洗练');
      return;
    }
    DI.CtrlMgr.CtrlHero.openLayerEquipWash(hero.monsterUniqueId, equip.itemRefId);
    this.unload();
  }
}
