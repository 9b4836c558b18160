/*
 * Shows an exchange in steps, in which a step's wares can be bought once something of the step
 * below has been bought. The table gives the levels, goods and prices, and the server's answer
 * gives how often each ware was bought. `refresh` requests the answer, `stepsOf` joins it with the
 * table, and the list draws the result through `showStep` and `showSoulItem`. This happens on
 * entering and after each reported shop purchase, so a newly unlocked step appears without
 * reopening the tab.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import type { CmdShopVO } from '#app/generated/messages';
import { spellOut } from '#app/utils/spell-out';
import { fillCell } from '#app/widgets/goods/show-goods';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { type ActivityShopData, priceOf, type ShopItemRow } from '#app/widgets/trade/shop-item';
import { buyItem } from '#app/widgets/trade/show-shop-item';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { SoulRecruitRefName } from './table-names';

const refName = SoulRecruitRefName.SoulRecruitChangeRef;

interface Step {
  /** Starts at 1. */
  level: number;
  /**
   * Whether the wares can be bought. Computed in `stepsOf`; the server's answer isn't asked for
   * it.
   */
  isOpen: boolean;
  wares: ActivityShopData[];
}

/** Exchange with several steps. Buying an item of one step unlocks the next. */
export class SoulRecruitChange extends GameTabProxy {
  override getUIClass = () => TabSoulRecruitChange;
  override getUrl = () => 'ui://魂将招募/组件_豪礼兑换';
}

class TabSoulRecruitChange extends GameTab<SoulRecruitChange> {
  override init(): void {
    const { CtrlMgr } = DI;
    this.com.tm('btn_buy').setClick(() => CtrlMgr.CtrlSoulRecruit!.showShopLayer());
    this.com.tm('btn_help').setClick(() => CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.haoliduihuan));
    this.com.tm('list_shop', List).init(this, this.showStep);
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.BACK_SERVER_SHOP_PURCHASE_INFO, (_answer, bought) => {
      // The event can report a purchase from another table, so the table's name must match before
      // the id is looked up. Otherwise `ware` is `false` or `undefined` and no reward is shown
      // here.
      const ware = bought.jsonName === refName && this.rows.find(row => row.shopRefId === bought.shopRefId);
      if (ware) {
        // A row lists the goods of a single purchase: 5 chests bought twice are shown as 10. A
        // missing or zero count is taken as 1.
        const goods = ware.item.map(({ refId, number }) => ({
          refId,
          number: number * (bought.number || 1),
        }));
        DI.CtrlMgr.CtrlTip.showRewardGet(goods);
      }
      void this.refresh();
    });
    // Keeps the shown count right when the currency comes from elsewhere, such as the packs behind
    // `btn_buy`.
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.showCurrency);
    showTimeLeft(this, this.com.tm('lb_time'), DI.ModelMgr.ModelSoulRecruit.endTime);
    this.showCurrency();
    void this.refresh();
  }

  private get rows(): readonly (ShopItemRow & { level: number })[] {
    return DI.ModelMgr.ModelSoulRecruit.getRefByName(refName);
  }

  /**
   * Takes the currency from the first price of the first row, so the header can show one currency
   * for the whole exchange. An empty table gives id 0.
   */
  private showCurrency(): void {
    const { refId = 0 } = this.rows[0]?.price[0] ?? {};
    const { ModelBag } = DI.ModelMgr;
    ModelBag.setResIcon(this.com.tm('icon'), refId, false);
    this.com.tm('lb_count').text = BigNum.shortNum(ModelBag.getBagItemNum(refId));
  }

  private async refresh(): Promise<void> {
    const { ModelAct, ModelSoulRecruit } = DI.ModelMgr;
    const answer = await ModelAct.cmdActivityShopInfoReqMsg(ModelSoulRecruit.actId, refName);
    // The player can leave the tab before the answer arrives, and then it is dropped. Without an
    // answer the list stays as it was.
    if (answer && this.isEnter) this.com.tm('list_shop', List).update(this.stepsOf(answer.shops));
  }

  /**
   * Groups the rows by level in rising order, whatever their order in the table, and finds the
   * state of each ware by its id.
   */
  private stepsOf(states: readonly CmdShopVO[]): Step[] {
    const { actId } = DI.ModelMgr.ModelSoulRecruit;
    const levels = [...new Set(this.rows.map(({ level }) => level))].sort((a, b) => a - b);
    const steps = levels.map(level => {
      const rows = this.rows.filter(row => row.level === level);
      const wares = rows.map((refShop): ActivityShopData => {
        const { shopRefId } = refShop;
        // A ware that the server doesn't list counts as not bought yet.
        const unsold = { shopRefId, discount: 0, soldNum: 0, sellOut: false };
        const cmdShopVO = states.find(ware => ware.shopRefId === shopRefId) ?? unsold;
        return { actId, refName, cmdShopVO, refShop };
      });
      return { level, wares };
    });
    // Looks exactly one level down, so the levels must run 1, 2, 3 without a gap. One bought ware
    // is enough: `soldNum` 1 in level 1 opens level 2, while level 3 waits for level 2.
    const isBought = (level: number) =>
      steps.some(step => step.level === level && step.wares.some(({ cmdShopVO }) => cmdShopVO.soldNum > 0));
    return steps.map(step => ({ ...step, isOpen: step.level === 1 || isBought(step.level - 1) }));
  }

  private showStep(_index: number, com: Component, { level, isOpen, wares }: Step): void {
    com.tm('title').text = StringUtil.format(FW.G_W('第{0}阶'), spellOut(level));
    com.setSelectedPage('商品数量', String(wares.length));
    com.setSelectedPage('解锁', isOpen);
    for (const [at, ware] of wares.entries()) {
      // The cells are named from `item_1`, while `at` starts at 0. A ware without a cell in the
      // component is skipped.
      const cell = com.find(`item_${at + 1}`) as Component | undefined;
      if (cell) showSoulItem(cell, ware, isOpen);
    }
  }
}

function showSoulItem(cell: Component, ware: ActivityShopData, isOpen: boolean): void {
  const { cmdShopVO, refShop } = ware;
  const price = priceOf(ware);
  fillCell(cell.tm('com_item'), refShop.item[0]);
  DI.ModelMgr.ModelBag.setResIcon(cell.tm('icon'), price.refId, false);
  cell.tm('lb_price').text = BigNum.shortNum(price.number);
  // Bought and allowed number, such as 1/10. A ware without a limit shows no text.
  cell.tm('lb_change').text = refShop.amount ? `${cmdShopVO.soldNum}/${refShop.amount}` : '';
  cell.setSelectedPage('售罄', cmdShopVO.sellOut);
  cell.tm('btn_buy').setClick(() => {
    // A locked ware keeps its button, so that a tap can tell the player how to unlock it.
    if (isOpen) buyItem(ware);
    else DI.showTipFW('未解锁, 请先购买上一阶任一商品解锁!');
  });
}
