/*
 * Exchanges the refining of one equipment slot between two heroes, with a second popup for picking
 * the other hero. The two popups share no state: the picker closes itself and dispatches the
 * chosen id as an event, and the exchange popup looks the hero up and draws him on side 2. The
 * first hero and the slot stay fixed in the opening parameters, so the target is the one thing
 * that changes. Before a request is sent, the exchange checks that a target exists and that the
 * swap makes sense.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdEquipmentType } from '#app/generated/enums';
import type { CmdMonsterVO } from '#app/generated/messages';
import { RequestMonsterEquipRefineTurn } from '#app/generated/requests';
import { showOrHide } from '#app/widgets/goods/show-goods';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { equipment } from '../equipment-kind';
import { isRefinable } from './refinable';

/**
 * Merges the payload into the event centre's interface, so that dispatching and listening are
 * checked against the same tuple.
 */
declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player has chosen the hero who exchanges or receives a refining level. */
    [DIEventType.SELECT_REFINE_TURN_ITEM]: [heroId: Int64];
  }
}

interface RefineTurnParams {
  monsterUniqueId: Int64;
  type: CmdEquipmentType;
}

/** Popup in which two heroes exchange the refining of one slot. */
export class EquipRefineTurn extends GameLayerProxy<RefineTurnParams> {
  override getUIClass = () => LayerEquipRefineTurn;
  override getUrl = () => 'ui://装备精炼/组件_精炼转换';
}

class LayerEquipRefineTurn extends GameLayer<EquipRefineTurn> {
  override readonly closesForOthers = true;

  /**
   * `undefined` until the picker's event arrives. `exchange` then asks for a choice and sends
   * nothing.
   */
  private target: CmdMonsterVO | undefined;

  override init({ monsterUniqueId, type }: RefineTurnParams): void {
    const { com } = this;
    this.showHero(1, DI.CacheMgr.getCmdMonsterVO(monsterUniqueId));
    this.showHero(2, undefined);
    com
      .tm('btn_choose')
      .setClick(() => DI.CtrlMgr.CtrlHero.openLayerEquipRefineTurnSelect(monsterUniqueId, type));
    com.tm('btn_sure').setClick(this.exchange, this);
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.SELECT_REFINE_TURN_ITEM, heroId => {
      // An id that is missing from the cache gives `undefined`, which empties side 2 and makes
      // `exchange` ask for a hero again.
      this.target = DI.CacheMgr.getCmdMonsterVO(heroId);
      this.showHero(2, this.target);
    });
  }

  /**
   * Also draws an empty side: without a hero the card is hidden, the icon gets no id and the level
   * text is blank. A hero who hasn't refined the slot shows level 0 instead, so the two cases stay
   * distinct.
   */
  private showHero(side: 1 | 2, hero: CmdMonsterVO | undefined): void {
    const { com } = this;
    const { type } = this.proxy.initParams;
    const worn = hero && equipment.wornAt({ hero, slot: type });
    const level = hero ? DI.ModelMgr.ModelHero.getEquipeRefineLv(hero, type) : 0;
    const card = com.tm(`com_hero${side}`, ViewHeroItem);
    card.visible = !!hero;
    if (hero) card.updateByVo(hero);
    showOrHide(com.tm(`com_icon${side}`, ViewGoods), worn?.itemRefId);
    com.tm(`lb_level${side}`).text = hero ? StringUtil.format(FW.G_W('{0}级'), level) : '';
  }

  /** Reason why the hero can't exchange with another one. */
  private refusalFor(target: CmdMonsterVO): string | undefined {
    // Looks only at the first hero's piece. That the target wears a refinable piece in the slot is
    // ensured by the filter of the picker, so the two conditions belong together.
    const { monsterUniqueId, type } = this.proxy.initParams;
    const hero = DI.CacheMgr.getCmdMonsterVO(monsterUniqueId)!;
    const piece = equipment.wornAt({ hero, slot: type });
    if (!piece) return '请先穿戴装备';
    if (!isRefinable(piece)) return '所穿装备的品质不足';
    // One refined side is enough: levels 2 and 0 can be exchanged, while 0 and 0 are refused
    // because nothing would move.
    const isRefined = [hero, target].some(each => DI.ModelMgr.ModelHero.getEquipeRefineLv(each, type));
    return isRefined ? undefined : '未精炼装备无法操作';
  }

  private async exchange(): Promise<void> {
    const { monsterUniqueId, type } = this.proxy.initParams;
    if (!this.target) {
      DI.showTipFW('请选择武将');
      return;
    }
    const refusal = this.refusalFor(this.target);
    if (refusal) {
      DI.showTipFW(refusal);
      return;
    }
    const targetMonsterUniqueId = this.target.monsterUniqueId;
    const request = new RequestMonsterEquipRefineTurn({ monsterUniqueId, type, targetMonsterUniqueId });
    // Without a successful answer the popup stays open and keeps the target, so the player can try
    // again.
    if (!(await this.askOnce(() => DI.Net.send(request)))) return;
    DI.showTipFW('转换成功');
    this.unload();
  }
}

/** Popup to choose the other hero for an exchange, or the one who receives a core. */
export class EquipRefineTurnSelect extends GameLayerProxy<RefineTurnParams> {
  override getUIClass = () => LayerEquipRefineTurnSelect;
  override getUrl = () => 'ui://装备精炼/组件_精炼转换_选择';
}

class LayerEquipRefineTurnSelect extends GameLayer<EquipRefineTurnSelect> {
  override readonly closesForOthers = true;

  private chosen: Int64 | undefined;

  override init({ monsterUniqueId, type }: RefineTurnParams): void {
    const { com } = this;
    // Leaves out the hero who opened the popup and those whose piece in this slot is absent or
    // can't be refined. `refusalFor` relies on this for the target.
    const heroes = DI.ModelMgr.ModelHero.getAllCmdHero(true).filter(hero => {
      const piece = equipment.wornAt({ hero, slot: type });
      return hero.monsterUniqueId !== monsterUniqueId && !!piece && isRefinable(piece);
    });
    const list = com.tm('list', List);
    list.initVirtualList(this, this.showHero, this.choose);
    // Sorting works in place, but on the new array made by `filter`, so the model's own list keeps
    // its order.
    list.update(heroes.sort(DI.ModelMgr.ModelHero.sortHero));
    com.setSelectedPage('有无', heroes.length > 0);
    com.tm('lb_select').visible = false;
    com.tm('btn_sure').setClick(this.take, this);
  }

  private showHero(_index: number, row: Component, hero: CmdMonsterVO): void {
    row.tm('com', ViewHeroItem).updateByVo(hero);
    row.setSelectedPage('状态', '可选');
    // The mark is derived from the stored id rather than kept in the row, since a virtual list
    // reuses its rows for other heroes.
    row.setSelectedPage('选中', hero.monsterUniqueId === this.chosen);
  }

  private choose(_index: number, _row: Component, { monsterUniqueId }: CmdMonsterVO): void {
    this.chosen = monsterUniqueId;
    // Redraws the rows so that the mark moves from the earlier choice to the new one.
    this.com.tm('list', List).refreshVirtualList();
  }

  private take(): void {
    // The choice is read before the popup unloads, and the event follows the unloading. Confirming
    // without a choice just closes the popup, so listeners hear nothing.
    const { chosen } = this;
    this.unload();
    if (chosen !== undefined) DI.DIEvent.dispatchEvent(DIEventType.SELECT_REFINE_TURN_ITEM, chosen);
  }
}
