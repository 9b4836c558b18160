/*
 * Lets the player pick a kind of incense and spend it on the selected slot, which a callback
 * supplies at the moment of the tap. The rows come from a reference table; the chosen row is kept
 * here and drives both the highlight in the list and the name and description beside it. Spending
 * depends on the bag, then on the auto-buy switch, then on the player's consent to pay, and
 * whichever way leads to the request passes the same check that the study is still running.
 */
import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import type { CmdAppreciateMessage } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { Utils } from '#app/utils/utils';
import { factsOf } from '#app/widgets/goods/goods-facts';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import { Button } from '#platform/ui/button';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { SlotState } from './appreciation';

type Row = RefRow<'skyBookPloyAppreciateSpeedUpRef'>;

/** Incense, which speeds up the study in the selected slot. Missing incense can be bought. */
export class Incense {
  private chosen: Row | undefined;

  constructor(
    private readonly com: Component,
    private readonly desk: () => CmdAppreciateMessage | undefined,
  ) {
    com.tm('list_speed', List).init(this, this.showRow, this.choose);
    com.tm('btn_accelerate').setClick(this.burn, this);
    const autoBuy = com.tm('btn_autoBuy', Button);
    autoBuy.setOn(
      'changed',
      () => void DI.ModelMgr.ModelSkyBook.cmdSpeedBuyAutoStatusReqMsg(autoBuy.selected),
    );
  }

  show(buysAlone: boolean): void {
    const rows = DI.Ref.RefMgrskyBookPloyAppreciateSpeedUpRef.getRefAll();
    // Keeps the player's choice when the page is shown again. At first the row with refId 1 is
    // taken, or else the first row; an empty table leaves nothing chosen, which `showFacts` and
    // `burn` both handle.
    this.chosen ??= rows.find(({ refId }) => refId === 1) ?? rows[0];
    this.com.tm('list_speed', List).update(rows);
    this.com.tm('btn_autoBuy', Button).selected = buysAlone;
    this.showFacts();
  }

  private showFacts(): void {
    const { com, chosen } = this;
    if (!chosen) return;
    const { name, quality, desc } = factsOf(chosen.itemCost[0].refId);
    UIExtendUtil.setText(com.tm('lb_speedName'), FW.G_W(name), Utils.getItemColor(quality));
    com.tm('lb_speedDesc').text = FW.G_W(desc);
  }

  private showRow(_index: number, cell: Component, row: Row): void {
    const { ModelBag } = DI.ModelMgr;
    const [item] = row.itemCost;
    const [price] = row.treasureCost;
    const owned = ModelBag.getBagItemNum(item.refId);
    cell.tm('com_item', ViewGoods).updateByRefId(item.refId);
    cell.setSelectedPage('有道具', owned > 0);
    // Compares by identity, so the highlight needs the table to hand out the same row objects as
    // when `chosen` was set.
    cell.setSelectedPage('选中', row === this.chosen);
    cell.tm('lb_have').text = String(owned);
    cell.tm('icon_cost').icon = ModelBag.getResIconById(price.refId);
    cell.tm('lb_costNum').text = String(price.number);
  }

  private choose(_index: number, _cell: Component, row: Row): void {
    if (row === this.chosen) return;
    this.chosen = row;
    // The rows are unchanged, but the cells must be redrawn to move the highlight from the old one
    // to the new one.
    this.com.tm('list_speed', List).refreshVirtualList();
    this.showFacts();
  }

  private burn(): void {
    const { com, chosen } = this;
    const desk = this.desk();
    if (!desk?.use || !chosen) {
      DI.showTipFW('当前孔位暂无残章在鉴析，请选择残章鉴析');
      com.setSelectedPage('标签', '鉴析');
      return;
    }
    const { ModelBag, ModelSkyBook } = DI.ModelMgr;
    const [item] = chosen.itemCost;
    const [price] = chosen.treasureCost;
    const { position } = desk;
    // The study can end while the question is open, or just before a second tap.
    const burn = () => {
      // Looks the slot up again by its position, because `desk` is still the message from the time
      // of the tap. If the study is no longer running, nothing is sent.
      const slots = DI.CacheMgr.getCmdSkyBook()?.appreciateMessage ?? [];
      const current = slots.find(slot => slot.position === position);
      if (current && ModelSkyBook.getCmdAppreciateMessageState(current) === SlotState.reading) {
        void ModelSkyBook.cmdPloyAppreciateSpeedUpReqMsg(position, chosen.type);
      }
    };
    // One piece in the bag or the auto-buy switch is enough to send at once. Otherwise the price
    // decides: too few diamonds give a tip, and enough lead to a question whose right button runs
    // `burn`.
    if (ModelBag.getBagItemNum(item.refId) > 0 || com.tm('btn_autoBuy', Button).selected) {
      burn();
    } else if (!ModelBag.checkGoodsEnough([price])) {
      DI.showTipFW('元宝不足');
    } else {
      const amount = `[color=#18bc1c]${price.number}[/color]`;
      const name = `[color=#18bc1c]${FW.G_W(factsOf(item.refId).name)}[/color]`;
      DI.CtrlMgr.CtrlTip.showPanelTip({
        title: FW.G_W('购买'),
        tip: `${FW.G_W('是否消耗')}${amount}${FW.G_W('元宝购买')}${name}`,
        isRich: true,
        rightCallback: burn,
      });
    }
  }
}
