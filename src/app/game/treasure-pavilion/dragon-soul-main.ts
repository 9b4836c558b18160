/*
 * Shows the altar's prices, prizes, progress and other players' draws, and starts new draws.
 * `init` binds the buttons and fills what depends only on the pool; `enter` subscribes to events
 * and then requests the state and the records. The replies are drawn by `updateView` and
 * `showRecords`, while changes of items or of the player redraw the balances. A timer scrolls
 * through the records.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import { altarPoolId } from '#app/enum/summon';
import type { CmdSummonPoolInfo, CmdSummonRecordVO } from '#app/generated/messages';
import { goodsTables } from '#app/ref/goods-ranges';
import type { Goods } from '#app/ref/row-shapes';
import { TimeUtil } from '#app/utils/time-util';
import { factsOf } from '#app/widgets/goods/goods-facts';
import { ViewGoodsItem } from '#app/widgets/goods/view-goods-item';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { type DrawCount, priceInPool, prizesInPool } from '#app/widgets/trade/pay-for-draws';
import { DelayUtil } from '#framework/delay-util';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { drawFromAltar } from './draw-from-altar';
import { recordKinds } from './record-kind';
import { showBoxes } from './show-boxes';

/** The dragon soul altar: a pool of rewards. The number of draws also unlocks chests. */
export class DragonSoulMain extends GameLayerProxy {
  override getUIClass = () => LayerDragonSoulMain;
  override getUrl = () => 'ui://珍宝阁/组件_龙魂祭坛主界面';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/** Number of draws that fill the gauge. */
const fullGauge = 100;
/** Milliseconds that each record of other players is visible. */
const newsTime = 2500;

class LayerDragonSoulMain extends GameLayer<DragonSoulMain> {
  override readonly tables = [
    'poolRef',
    'poolItemRef',
    'poolInfoRef',
    'poolConfigRef',
    ...goodsTables(),
  ] as const;

  /**
   * Index of the record that the news list was last scrolled to.
   */
  private shownNews = 0;

  override init(): void {
    const { com } = this;
    const { CtrlBag, CtrlNormal, CtrltreasurePavilion } = DI.CtrlMgr;
    com.tm('btn_rule').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.longhunjitan));
    // Same call as the single draw below. `draw` itself decides whether it is free.
    com.tm('btn_free').setClick(() => this.draw(1));
    com.tm('btn_one').setClick(() => this.draw(1));
    com.tm('btn_ten').setClick(() => this.draw(10));
    com.tm('btn_add').setClick(() => CtrlBag.showItemFrom(priceInPool(altarPoolId, 1).voucher.refId));
    com.tm('btn_record').setClick(() => CtrltreasurePavilion.openDL_record());
    com.tm('com_news.list_record', List).init(undefined, showNews);
    this.showPrices();
    this.showGifts();
  }

  override enter(): void {
    const { ModelTreasurePavilion } = DI.ModelMgr;
    // Both cache events go through one delayed call with the same key, instead of redrawing
    // directly.
    const showMoney = () => DelayUtil.addDelayCallFunc(this.showMoney, 'showMoney', this);
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', showMoney);
    this.listen(DI.CacheMgr.changed, 'CmdPlayerVO', showMoney);
    // Subscribed before the requests at the end, so that a reply finds its listener in place.
    this.listen(DI.DIEvent, DIEventType.DRAGONSOUL_INFO_RETURN, this.updateView);
    this.listen(DI.DIEvent, DIEventType.DRAGONSOUL_RECORD_RETURN, this.showRecords);
    this.listen(DI.DIEvent, DIEventType.GOT_GET_WAY_CALL, this.unload);
    // The free draw and the daily count are the server's, so the state is requested again instead
    // of being reset here.
    this.whenDayBegins(() => ModelTreasurePavilion.CmdSummonInfoReqMsg());
    this.toolSet.addTimer(newsTime, this.showNextNews, this);
    this.showMoney();
    void ModelTreasurePavilion.CmdSummonInfoReqMsg();
    void ModelTreasurePavilion.CmdSummonDragonSoulRecordReqMsg(recordKinds.everybodys);
  }

  // ---- Prices and rewards

  private showPrices(): void {
    const { ModelBag } = DI.ModelMgr;
    // `as const` keeps the counts as the literals 1 and 10 instead of widening them to `number`.
    for (const [name, count] of [['btn_one', 1] as const, ['btn_ten', 10] as const]) {
      const button = this.com.tm(name);
      // Looked up for each count, so the price of ten draws need not be ten times that of one.
      const { voucher } = priceInPool(altarPoolId, count);
      ModelBag.setResIcon(button.tm('icon'), voucher.refId, false);
      button.tm('lb_cost').text = `${voucher.number}`;
    }
  }

  /**
   * Shows what the player owns, not what a draw costs. Vouchers are written in full, the other
   * currency in short form.
   */
  private showMoney(): void {
    const { ModelBag } = DI.ModelMgr;
    const { voucher, price } = priceInPool(altarPoolId, 1);
    ModelBag.setResIcon(this.com.tm('icon_voucher'), voucher.refId, false);
    ModelBag.setResIcon(this.com.tm('icon_price'), price.refId, false);
    this.com.tm('lb_voucher').text = `${ModelBag.getBagItemNum(voucher.refId)}`;
    this.com.tm('lb_price').text = BigNum.shortNum(ModelBag.getBagItemNum(price.refId));
  }

  private showGifts(): void {
    const list = this.com.tm('list_goods', List);
    list.of(ViewGoodsItem).init(undefined, (_index, cell, { refId }: Goods) => {
      cell.updateByRefId(refId);
      cell.showTips = true;
    });
    list.update(prizesInPool(altarPoolId));
  }

  private draw(count: DrawCount): void {
    // Page 1 of `free` means that the free draw is available, as set by `updateView`. Ten draws
    // are never passed as free.
    void drawFromAltar(count, count === 1 && this.com.tmc('free').selectedIndex === 1);
  }

  // ---- State of the altar

  private updateView(altar: CmdSummonPoolInfo): void {
    const { com } = this;
    const { freeSummonTimes, nexFreeSummonTimeSeconds, summonCount, remainSpecialTimes } = altar;
    // `freeSummonTimes` counts against the player here: 0 selects page 1, where a single draw is
    // free, and any other number selects page 0 with the countdown.
    com.setSelectedIndex('free', freeSummonTimes ? 0 : 1);
    if (freeSummonTimes) this.waitForFreeDraw(nexFreeSummonTimeSeconds);
    else com.tm('com_day.lb_time').text = '';
    com.tm('lb_total', Label).setVar('num', summonCount).flushVars();
    // Only the height is scaled, and it stops at full: 40 draws give 0.4, and 130 give 1 instead
    // of 1.3.
    com.tm('pro').setScale(1, Math.min(summonCount / fullGauge, 1));
    com.setSelectedPage('num', !!remainSpecialTimes);
    com.tm('lb_special', Label).setVar('num', remainSpecialTimes).flushVars();
    const most = DI.Ref.setting('poolConfigRef', 'dragonGlobalMax');
    com.tm('com_day.lb_day').text = `${FW.G_W('每日次数：')}${altar.summonCountDaily}/${most}`;
    showBoxes(com, altar);
  }

  private waitForFreeDraw(seconds: number): void {
    // The server sends the remaining seconds, but a point in time is passed on, in seconds: at
    // 5,000,000 ms, 60 seconds become 5060. A 0 stays 0 instead of turning into the current time.
    showTimeLeft(this, this.com.tm('com_day.lb_time'), seconds && TimeUtil.now() / 1000 + seconds, {
      write: left => `${TimeUtil.timeSec2HMSStr(left)}${FW.G_W('后免费')}`,
      // The view doesn't unlock the free draw by itself; it asks for the state again.
      onEnd: () => DI.ModelMgr.ModelTreasurePavilion.CmdSummonInfoReqMsg(),
    });
  }

  // ---- Records of other players

  private showRecords(): void {
    // The event only signals the arrival. The records are read from the model.
    const { serverRecord } = DI.ModelMgr.ModelTreasurePavilion;
    this.com.tm('com_news').visible = serverRecord.length > 0;
    this.com.tm('com_news.list_record', List).update(serverRecord);
    // The old position could lie beyond the end of the new list.
    this.shownNews = 0;
  }

  private showNextNews(): void {
    const list = this.com.tm('com_news.list_record', List);
    // One record has nothing to scroll to, and an empty list would make the remainder below `NaN`.
    if (list.numItems < 2) return;
    // Wraps around: with three records the index goes 0, 1, 2 and back to 0.
    this.shownNews = (this.shownNews + 1) % list.numItems;
    list.scrollToView(this.shownNews, true, true);
  }
}

/**
 * Fills the placeholders `name` and `item` of the line's text; `flushVars` comes last, once both
 * are set.
 */
function showNews(_index: number, line: Component, { nickname, rewardRefId }: CmdSummonRecordVO): void {
  const item = FW.G_W(factsOf(rewardRefId).name);
  line.tm('lb_text', Label).setVar('name', nickname).setVar('item', item).flushVars();
}
