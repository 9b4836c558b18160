/*
 * Shows a worn bead next to a bead picked from a filtered list of the bag, then either swaps the
 * two or goes on to the panel that passes an attribute between them. init() builds the exchange
 * and the filter, which enter() and all later redraws depend on. A tap in the list changes the bag
 * side of the exchange and redraws everything. Confirming sends the swap from here in switch mode,
 * but only opens JewelExtending in inherit mode. The callback gets the id of the bead that is worn
 * afterwards.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { CmdPreciousBeadOperateType } from '#app/generated/enums';
import type { CmdPreciousBeadVO } from '#app/generated/messages';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { aptitudesOf } from '../aptitudes';
import { BeadFilter, suitsExchange } from '../bead-filter';
import { beads } from '../bead-kind';
import { titleOfClass } from '../hero-classes';
import { showBead } from '../show-bead';
import { BeadExchange } from './bead-exchange';
import { JewelExtending } from './jewel-extending';

/**
 * The numeric values serve as indexes of the page type in init(), inherit as 0 and switch as 1, so
 * the order of the members matters.
 */
export enum ExchangeMode {
  /** The bead from the bag gives an attribute to the worn one. */
  inherit,
  /** The bead from the bag replaces the worn one. */
  switch,
}

type ExtendParams = [mode: ExchangeMode, beadId: Int64, callback?: (beadId: Int64) => void];

/** Panel where the player picks a bead from the bag. It replaces a worn bead, or gives an attribute to it. */
export class JewelExtend extends GamePanelProxy<ExtendParams> {
  override getUIClass = () => PanelJewelExtend;
  override getUrl = () => 'ui://宝珠/组件_宝珠_属性传承';
}

class PanelJewelExtend extends GamePanel<JewelExtend> {
  private mode = ExchangeMode.inherit;
  private callback: ExtendParams[2];
  private exchange!: BeadExchange;
  private filter!: BeadFilter;

  override init([mode = ExchangeMode.inherit, beadId, callback]: ExtendParams): void {
    const { com } = this;
    this.mode = mode;
    this.callback = callback;
    com.setSelectedIndex('页面类型', mode);
    com.tm('title').text = FW.G_W(mode === ExchangeMode.switch ? '更换宝珠' : '资质传承');
    // The empty function is enough: its mere presence lets attributes be chosen, and BeadExchange
    // redraws itself after a choice. In switch mode it is undefined, so taps on attributes do
    // nothing.
    const onChosen = mode === ExchangeMode.inherit ? () => {} : undefined;
    this.exchange = new BeadExchange(com, [beadId, 0], onChosen);
    this.filter = new BeadFilter(com, 'list_tab', () => this.showOthers());
    com.tm('list_item', List).initVirtualList(this, this.showOther, this.chooseOther);
    com.tm('btn_confirm').setClick(this.confirm, this);
    com.tm('btn_unload').setClick(this.takeOff, this);
  }

  override enter(): void {
    // The exchange keeps ids and looks the beads up at each draw, so a redraw is all that a
    // changed record needs.
    this.listen(DI.CacheMgr.changed, 'CmdPreciousBeadVO', this.show);
    this.show();
  }

  private get worn(): CmdPreciousBeadVO | undefined {
    return this.exchange.beadOf(this.exchange.worn);
  }

  private show(): void {
    // If the worn bead is not found, the hero is looked up with id 0. The name falls back to an
    // empty text when there is no hero.
    const hero = DI.CacheMgr.getCmdMonsterVO(this.worn?.monsterUniqueId ?? 0);
    const kind = hero && DI.Ref.RefMgrmonsterRef.getRef('refId', hero.monsterRefId);
    this.com.tm('文本_武将名').text = FW.G_W(kind?.name ?? '');
    this.com.tm('文本_武将职业').text = FW.G_W(titleOfClass(hero));
    this.exchange.show();
    this.showOthers();
  }

  // ---- The beads in the bag

  private showOthers(): void {
    const { criteria } = this.filter;
    const suiting = beads
      .piecesFor(0)
      .filter(bead => beads.isFree(bead) && suitsExchange(aptitudesOf(bead), criteria));
    this.com.setSelectedPage('有无', suiting.length > 0);
    this.com.tm('list_item', List).update(suiting.sort(beads.order));
  }

  private showOther(_index: number, row: Component, bead: CmdPreciousBeadVO): void {
    showBead(row, bead);
    row.setSelectedPage('选中', bead.beadUniqueId === this.exchange.other.beadId);
  }

  /**
   * Picking another bead also drops the attribute chosen on the former one, through setOther().
   * The choice on the worn bead stays.
   */
  private chooseOther(_index: number, _row: Component, { beadUniqueId }: CmdPreciousBeadVO): void {
    this.exchange.setOther(beadUniqueId);
    this.show();
  }

  // ---- Actions

  private confirm(): void {
    const { exchange, mode } = this;
    const other = exchange.beadOf(exchange.other);
    // Covers both an id of 0 and a picked bead that is no longer in the cache.
    if (!other) {
      DI.showTipFW('请选择宝珠');
    } else if (mode === ExchangeMode.switch) {
      void this.switchTo(other);
    } else {
      // Attributes that are still 0 are passed on as they are, because JewelExtending lets the
      // player choose them and checks them before it sends.
      this.proxy.parent?.addPanel(JewelExtending, {
        id1: exchange.worn.beadId,
        id2: other.beadUniqueId,
        attr1: exchange.worn.attributeId,
        attr2: exchange.other.attributeId,
        // This panel may have been closed in the meantime, so it is touched only while valid. The
        // callback runs in either case.
        cb: beadId => {
          if (this.isValid) this.exchange.setOther(0);
          if (this.isValid) this.show();
          this.callback?.(beadId);
        },
      });
    }
  }

  private async switchTo({ beadUniqueId }: CmdPreciousBeadVO): Promise<void> {
    if (!(await this.ask(CmdPreciousBeadOperateType.BEAD_LOAD, beadUniqueId))) return;
    if (this.isValid) {
      // The new bead now sits in the slot, so its id moves to the worn side and the bag side is
      // emptied. The attribute of the worn side needs no reset, as it stays 0 in switch mode.
      this.exchange.worn.beadId = beadUniqueId;
      this.exchange.setOther(0);
      this.show();
    }
    this.callback?.(beadUniqueId);
  }

  private async takeOff(): Promise<void> {
    // Closes the panel only after success. The callback is not called, as no bead takes the place
    // of the old one.
    if ((await this.ask(CmdPreciousBeadOperateType.BEAD_UNLOAD)) && this.isValid) this.unload();
  }

  /** Changes the bead in the slot of the worn one. */
  private async ask(operation: CmdPreciousBeadOperateType, beadId?: Int64): Promise<boolean> {
    const { worn } = this;
    // A worn bead that can't be found counts like a refused request, so both callers stop without
    // changing anything.
    if (!worn) return false;
    const { monsterUniqueId, slot } = worn;
    const { ModelJewel } = DI.ModelMgr;
    return !!(await ModelJewel.requestSwitchOrUnloadJewel(operation, monsterUniqueId, slot, beadId));
  }
}
