/*
 * Takes apart the beads that match the chosen types and orders, after showing them and asking the
 * player. The saved selection fills the two lists and the keep button, and from then on those
 * controls hold the state: `chosenIn` and `keeps` read it back whenever it is needed. Each change
 * leads to `showBeads`, which works out the matching beads again. The final request carries the
 * selection itself, not the ids of the listed beads.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdPreciousBeadVO } from '#app/generated/messages';
import { askBeforeLoss } from '#app/widgets/choices/ask-before-loss';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { Button } from '#platform/ui/button';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { beadMaterials } from '../bead-kind';
import { ViewJewelItem } from '../view-jewel-item';

/** Dialog to take apart many beads at once, selected by type and order. The server saves the selection. */
export class BagJewelResolve extends GameLayerProxy {
  override getUIClass = () => LayerBagJewelResolve;
  override getUrl = () => 'ui://背包/组件_背包_宝珠_分解';
}

class LayerBagJewelResolve extends GameLayer<BagJewelResolve> {
  override async initAsync(): Promise<void> {
    await super.initAsync();
    const saved = await DI.ModelMgr.ModelJewel.requestResolveJewelOneKeyInfo();
    // The dialog may have been closed while the answer was on its way. Without an answer, the type
    // and order lists stay empty.
    if (!saved || !this.isValid) return;
    // Types are shown as purple beads, orders as beads of fire.
    this.offer('list_type', [1, 2, 3, 4], saved.beadType, type => ({ type, beadOrder: 3 }));
    this.offer('list_order', [1, 2, 3, 4, 5, 6], saved.orderType, beadOrder => ({ type: 1, beadOrder }));
    this.keeps.selected = !!saved.saveExcellent;
  }

  override init(): void {
    const { com } = this;
    this.keeps.setOn('changed', this.showBeads, this);
    com.tm('btn_ok').setClick(this.ask, this);
    com
      .tm('list', List)
      .of(ViewJewelItem)
      .initVirtualList(this, (_index, cell, bead: CmdPreciousBeadVO) => cell.updateByVO(bead));
  }

  override enter(): void {
    this.listen(DI.CacheMgr.changed, 'CmdPreciousBeadVO', this.showBeads);
    this.showBeads();
  }

  private get keeps(): Button {
    return this.com.tm('btn_keep', Button);
  }

  /** Fills a list with types or orders, each shown as a bead. */
  private offer(
    name: string,
    numbers: readonly number[],
    chosen: readonly number[],
    beadOf: (number: number) => { type: number; beadOrder: number },
  ): void {
    const list = this.com.tm(name, List);
    const showOne = (_index: number, row: Component, number: number) => {
      const { type, beadOrder } = beadOf(number);
      const kinds = DI.Ref.RefMgrpreciousBeadRef.getRefAll();
      // The first row with this type and order stands for the choice, even if several rows match.
      // Without a match, the cell gets 0.
      const kind = kinds.find(each => each.type === type && each.beadOrder === beadOrder);
      row.tm('item', ViewJewelItem).updateByRefId(kind?.refId ?? 0);
    };
    list.init(this, showOne, this.showBeads);
    list.update(numbers);
    // Selections are set by position, not by number: with 1 to 4 offered and 2 and 4 saved,
    // positions 1 and 3 are selected.
    for (const [index, number] of numbers.entries()) if (chosen.includes(number)) list.addSelection(index);
  }

  private chosenIn(name: string): number[] {
    const list = this.com.tm(name, List);
    // Turns positions back into the offered numbers, so selected positions 0 and 2 give 1 and 3.
    return list.selectedIndexes.map(index => list.getItemDatas<number>()[index]);
  }

  /** Beads that would be taken apart. */
  private get beads(): CmdPreciousBeadVO[] {
    const { ModelJewel } = DI.ModelMgr;
    const keepsBest = this.keeps.selected;
    // Worn and locked beads are left out, and excellent ones too while the keep button is
    // selected. Otherwise excellent beads come first, so that they stand out: an excellent bead
    // with score 50 precedes plain ones with 90 and 70.
    return ModelJewel.getJewelByOrderAndType(this.chosenIn('list_order'), this.chosenIn('list_type'), true)
      .filter(bead => !bead.slot && !bead.lock && !(keepsBest && bead.excellent))
      .sort(
        (left, right) => Number(!!right.excellent) - Number(!!left.excellent) || right.score - left.score,
      );
  }

  private showBeads(): void {
    // Read once, because each use of the getter filters and sorts again.
    const { beads, com } = this;
    com.tm('lb_count').text = StringUtil.format(FW.G_W('将分解{0}颗宝珠'), beads.length);
    com.tm('btn_ok').grayed = !beads.length;
    com.tm('list', List).update(beads);
  }

  private ask(): void {
    const { beads } = this;
    if (beads.length) askBeforeLoss(beadMaterials, beads, () => void this.resolve());
    else DI.showTipFW('没有可分解的宝珠');
  }

  private async resolve(): Promise<void> {
    // The names must stay in this order, as the results are assigned by position.
    const [types, orders] = ['list_type', 'list_order'].map(name => this.chosenIn(name));
    const { ModelJewel } = DI.ModelMgr;
    // The dialog closes after a successful answer. If the request fails, it stays open with the
    // selection intact.
    if (await ModelJewel.requestResolveJewelAll(types, orders, this.keeps.selected)) this.unload();
  }
}
