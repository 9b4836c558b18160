/*
 * Lets the player pick beads as material for one part of an enhancement's cost. The caller hands
 * over the need, the bead to enhance, a callback and the beads taken elsewhere; the panel keeps
 * the picks in a `MaterialPicker` and returns their ids through the callback. `pickedFor` uses the
 * same picker without a panel, to check picks made earlier.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import type { CmdPreciousBeadVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { MaterialPicker } from '#app/widgets/choices/material-picker';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { beadMaterials } from '../bead-kind';

/** Beads that an enhancement costs, and the ids of those that the player has picked. */
export type BeadNeed = RefRow<'preciousBeadRef'>['beadCost'][number] & { selectIds: readonly Int64[] };

type Take = (need: BeadNeed, ids: Int64[]) => void;
/**
 * `taken` holds the ids picked for other parts of the same cost. Without it nothing is left out.
 */
type SelectParams = [need: BeadNeed, beadId: Int64, take: Take, taken?: readonly Int64[]];

/** Returns the picked beads that can still be used up. */
export function pickedFor(bead: CmdPreciousBeadVO, need: BeadNeed): Int64[] {
  const candidates = () => DI.ModelMgr.ModelJewel.materialsFor(bead, need);
  return new MaterialPicker(beadMaterials, { candidates }, need.selectIds).ids;
}

/**
 * Panel to pick beads for an enhancement. Beads that are already picked for another part of the cost aren't offered.
 */
export class SelectJewelMaterials extends GamePanelProxy<SelectParams> {
  override getUIClass = () => PanelSelectJewelMaterials;
  override getUrl = () => 'ui://宝珠/组件_宝珠_选择';
}

class PanelSelectJewelMaterials extends GamePanel<SelectJewelMaterials> {
  private picker!: MaterialPicker<CmdPreciousBeadVO>;
  private maxPicks = 0;

  override init([need, beadId, take, taken = []]: SelectParams): void {
    const { com } = this;
    const bead = DI.CacheMgr.getCmdPreciousBeadVO(beadId);
    // A function rather than a list, so that the candidates can be worked out again after beads
    // have changed. If the bead to enhance is gone, nothing is offered.
    const candidates = () =>
      bead
        ? DI.ModelMgr.ModelJewel.materialsFor(bead, need).filter(
            ({ beadUniqueId }) => !taken.includes(beadUniqueId),
          )
        : [];
    this.maxPicks = need.num;
    this.picker = new MaterialPicker(beadMaterials, { candidates }, need.selectIds);
    com.tm('list', List).initVirtualList(this, this.showBead);
    com.tm('list', List).update(this.picker.offered);
    com.setSelectedPage('有无', this.picker.offered.length > 0);
    // The picks reach the caller through this button alone. Closing the panel in another way
    // leaves `need.selectIds` as it was.
    com.tm('btn_sure').setClick(() => {
      this.unload();
      take(need, this.picker.ids);
    });
    this.showCount();
  }

  override enter(): void {
    // The player can lock a bead in its details.
    this.listen(DI.CacheMgr.changed, 'CmdPreciousBeadVO', () => {
      // A bead locked meanwhile may no longer be a candidate, so list and count are both brought
      // up to date.
      this.com.tm('list', List).update(this.picker.offered);
      this.showCount();
    });
  }

  private showCount(): void {
    this.com.tm('lb_selNum').text = `${FW.G_W('已选择：')}${this.picker.picked.length}/${this.maxPicks}`;
  }

  private showBead(_index: number, row: Component, bead: CmdPreciousBeadVO): void {
    const { beadUniqueId: uid } = bead;
    // Read from the picker on each drawing, since rows of a virtual list are reused for other
    // beads.
    const isPicked = this.picker.ids.includes(uid);
    row.tm('com_icon', ViewGoods).updateByVO(bead);
    row.tm('文本_名称').text = beadMaterials.nameOf(bead);
    row.setSelectedIndex('可选', 1);
    row.setSelectedPage('选中', isPicked);
    row.tm('按钮_选择').text = FW.G_W(isPicked ? '取消' : '选择');
    row.tm('按钮_选择').setClick(() => this.toggle(bead));
    row.tm('按钮_详情').setClick(() => DI.CtrlMgr.CtrlBag.showJewelDetail({ uid }));
  }

  private toggle(bead: CmdPreciousBeadVO): void {
    const { picker, maxPicks } = this;
    const isPicked = picker.ids.includes(bead.beadUniqueId);
    // The limit holds for adding only, so a pick can be withdrawn even when the count is full. At
    // 1/1, a tap on a second bead shows the tip and doesn't replace the first.
    if (!isPicked && picker.picked.length >= maxPicks) {
      DI.showTipFW('选择上限');
      return;
    }
    picker.toggle(bead);
    // The beads offered are still the same. Redrawing the visible rows is enough to change marks
    // and button texts.
    this.com.tm('list', List).refreshVirtualList();
    this.showCount();
  }
}
