/*
 * Lists the free beads that fit the view's chosen slot and the player's filter, and opens the
 * details of a tapped one. Both a change of the filter and the view itself lead to show(), which
 * rebuilds the whole list. Nothing is equipped here: the details dialog gets the hero and the slot
 * and takes over from there.
 */
import { DI } from '#app/controller/di';
import type { CmdPreciousBeadVO } from '#app/generated/messages';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { aptitudesOf } from '../aptitudes';
import { BeadFilter, suitsSlot } from '../bead-filter';
import { beads } from '../bead-kind';
import { showBead } from '../show-bead';
import type { LayerJewelFourGuard } from './four-guard';

/** Page with the beads from the bag that can be put into the chosen slot. */
export class BeadEquipping {
  private readonly filter: BeadFilter;

  constructor(private readonly view: LayerJewelFourGuard) {
    // show() reads this.filter, so this callback can work only after the filter has been
    // constructed and assigned.
    this.filter = new BeadFilter(view.com, 'list_tab1', () => this.show());
    view.com.tm('list_jewel', List).initVirtualList(this, this.showRow, this.open);
  }

  show(): void {
    const { criteria } = this.filter;
    const suiting = beads
      .piecesFor(this.view.slot)
      .filter(bead => beads.isFree(bead) && suitsSlot(aptitudesOf(bead), criteria));
    this.view.com.setSelectedPage('有无', suiting.length > 0);
    this.view.com.tm('list_jewel', List).update(suiting.sort(beads.order));
  }

  private showRow(_index: number, row: Component, bead: CmdPreciousBeadVO): void {
    showBead(row, bead);
  }

  private open(_index: number, _row: Component, { beadUniqueId: uid }: CmdPreciousBeadVO): void {
    // showDetailsOf is passed on under the name callBack and without its view, so it must not rely
    // on being called as a method.
    const { hero, slot, showDetailsOf: callBack } = this.view;
    DI.CtrlMgr.CtrlBag.showJewelDetail({ uid, heroId: hero?.monsterUniqueId, slot, showBtn: true, callBack });
  }
}
