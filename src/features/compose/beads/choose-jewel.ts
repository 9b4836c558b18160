/*
 * Lets the player pick beads for the slots of the bead tab and hands the choice back through a
 * callback. The parameters carry the current slots, which seed the picker, and the callback. While
 * the player taps, the layer draws the offered beads and the running count. Nothing is sent from
 * here: the confirmed ids go to the caller.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import type { CmdPreciousBeadVO } from '#app/generated/messages';
import { MaterialChoice } from '#app/widgets/choices/material-choice';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { type BeadSlots, beadPicker, inSlots } from './bead-places';

export type ChooseJewelParams = [chosen: BeadSlots, take: (chosen: BeadSlots) => void];

/** The player selects three beads of the same order. */
export class ComposeChooseJewel extends GameLayerProxy<ChooseJewelParams> {
  override getUIClass = () => LayerComposeChooseJewel;
  override getUrl = () => 'ui://装备天命工坊/组件_宝珠_宝珠选择';
}

class LayerComposeChooseJewel extends MaterialChoice<ChooseJewelParams, CmdPreciousBeadVO> {
  override readonly tables = ['preciousBeadRef'] as const;
  protected override readonly names = { list: 'list', sure: 'btn_choose' };

  protected override pickerFor([chosen]: ChooseJewelParams) {
    const picker = beadPicker(chosen);
    // The page name is a boolean: true if at least one bead is on offer.
    this.com.setSelectedPage('有无', picker.offered.length > 0);
    return picker;
  }

  protected override showPiece(row: Component, bead: CmdPreciousBeadVO): void {
    row.tm('com_icon', ViewGoods).updateByVO(bead);
  }

  protected override showCount(picked: number, most: number): void {
    this.com.tm('lb_choose').text = StringUtil.format(FW.G_W('(已选择:{0}/{1})'), picked, most);
  }

  protected override take(ids: readonly Int64[]): void {
    // Index 1 of the parameters is the callback. It expects slots, so the plain list of ids is
    // converted first.
    this.proxy.initParams[1](inSlots(ids));
  }
}
