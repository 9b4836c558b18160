/*
 * Fills the details page from the bead that the view has chosen, and starts taking it off or
 * replacing it. The view owns the bead and the hero, and this class reads both at each draw or
 * tap, so it keeps no copy that could become stale.
 */
import { DI } from '#app/controller/di';
import { CmdPreciousBeadOperateType } from '#app/generated/enums';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { aptitudesOf, type BeadAptitude, compareAptitudes, showAptitude } from '../aptitudes';
import { ExchangeMode, JewelExtend } from '../extend/jewel-extend';
import { classOf } from '../hero-classes';
import type { LayerJewelFourGuard } from './four-guard';

/** Page with the details of the chosen bead, and buttons to take it off or to replace it. */
export class BeadDetails {
  private readonly com: Component;

  constructor(private readonly view: LayerJewelFourGuard) {
    this.com = view.com.tm('宝珠详情', Component);
    this.com.tm('按钮_卸下').setClick(this.takeOff, this);
    this.com.tm('按钮_更换').setClick(() => {
      if (view.bead) {
        // chooseBead is handed over as a bare function, so it has to work without being called on
        // the view. The panel calls it with the id of the new bead after a successful swap.
        view.proxy.addPanel(JewelExtend, [ExchangeMode.switch, view.bead.beadUniqueId, view.chooseBead]);
      }
    });
    this.com.tm('list', List).init(this, this.showRow);
  }

  show(): void {
    const { com } = this;
    const { bead } = this.view;
    const kind = bead && DI.ModelMgr.ModelJewel.kindOf(bead);
    // Leaves the page as it was when no bead is chosen or its kind is unknown.
    if (!kind) return;
    com.tm('文本_名称').text = FW.G_W(kind.name);
    com.tm('文本_评分').text = String(bead.score);
    com.tm('com_icon', ViewGoods).updateByVO(bead);
    com.setSelectedIndex('品质', kind.beadOrder);
    com.tm('list', List).update(aptitudesOf(bead).sort(compareAptitudes));
  }

  private showRow(_index: number, row: Component, aptitude: BeadAptitude): void {
    showAptitude(row, aptitude, classOf(this.view.hero));
  }

  private takeOff(): void {
    const { bead } = this.view;
    if (!bead) return;
    const { BEAD_UNLOAD } = CmdPreciousBeadOperateType;
    // The hero and the slot identify the place to empty, so no bead id is sent. The answer is not
    // awaited, and nothing is redrawn from here.
    void DI.ModelMgr.ModelJewel.requestSwitchOrUnloadJewel(BEAD_UNLOAD, bead.monsterUniqueId, bead.slot);
  }
}
