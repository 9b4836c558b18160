/*
 * Runs the tab where the player picks a camp and draws one or ten heroes from its pool. `indexNow`
 * holds the camp, and prices, preview and draws all derive from it. `draw` checks the vouchers and
 * sends the request; the answer comes back as an event, and `showOne` or `showTen` passes it to
 * `showDrawn`. Changes to items or to the player refresh the prices and resources.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { ePOOL_PRICE } from '#app/enum/summon';
import type { CmdSummonOnceRspMsg, CmdSummonTenTimesRspMsg, CmdSummonVO } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import { showPrice } from '#app/widgets/trade/show-cost';
import { DelayUtil } from '#framework/delay-util';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { sageCamps, sagePool } from './sage-camps';
import { showHallResources } from './sage-resources';

/** Summons heroes of the selected camp. */
export class SageSummon extends GameTabProxy {
  override getUIClass = () => TabSageSummon;
  override getUrl = () => 'ui://聚义厅/组件_聚义厅_聚贤招将';

  updateView(): void {
    // Before the interface is initialised there is nothing to refresh, so the call is skipped.
    if (this.ui?.isInit) this.ui.refresh();
  }
}

type DrawCount = 1 | 10;

class TabSageSummon extends GameTab<SageSummon> {
  override readonly tables = ['poolInfoRef'] as const;

  /** Selected camp, counted from 1. 0 before the first selection. */
  private indexNow = 0;

  override init(): void {
    const { com } = this;
    for (const [index, name] of sageCamps.entries()) {
      // Buttons and camps count from 1, array entries from 0: entry 0 of `sageCamps` belongs to
      // `btn_camp1`.
      const banner = com.tm(`btn_camp${index + 1}`);
      banner.setSelectedPage('阵营', name);
      banner.setClick(() => this.choose(index + 1));
    }
    com.tm('btn_one').setClick(() => this.draw(1));
    com.tm('btn_ten').setClick(() => this.draw(10));
    com.tm('btn_preview').setClick(() => {
      // Built at each click, so the preview is for the camp selected at that moment.
      const pool = { poolInfoType: ePOOL_PRICE.SAGE, sort: this.indexNow };
      DI.CtrlMgr.CtrlSage!.SageRewardPreview.load(pool);
    });
    // `indexNow` is still 0 here, so this passes the check in `choose` and does the first refresh
    // as well.
    this.choose(1);
  }

  override enter(): void {
    const refresh = () => DelayUtil.addDelayCallFunc(this.refresh, 'refresh', this);
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', refresh);
    this.listen(DI.CacheMgr.changed, 'CmdPlayerVO', refresh);
    this.listen(DI.DIEvent, DIEventType.SAGE_SUMMON, this.showOne);
    this.listen(DI.DIEvent, DIEventType.SAGE_SUMMON_TEN, this.showTen);
  }

  private choose(camp: number): void {
    // Tapping the selected camp again changes nothing and doesn't send the background event a
    // second time.
    if (camp === this.indexNow) return;
    this.indexNow = camp;
    this.com.setSelectedPage('阵营', `${camp}`);
    for (const index of sageCamps.keys()) {
      this.com.tm(`btn_camp${index + 1}`).setSelectedPage('选中', index + 1 === camp);
    }
    const name = sageCamps[camp - 1];
    DI.DIEvent.dispatchEvent(
      DIEventType.SAGE_BG_REFRESH,
      `聚义厅_背景_${name}底.jpg`,
      `聚义厅_背景_${name}人物`,
    );
    this.refresh();
  }

  refresh(): void {
    showHallResources(this.com.tm('list', List));
    // The buttons show just the first voucher of the pool, while `draw` checks the whole
    // `callVoucher` list.
    const [{ refId, number }] = sagePool(this.indexNow).callVoucher;
    showPrice(this.com.tm('btn_one', Component), { refId, number });
    showPrice(this.com.tm('btn_ten', Component), { refId, number: number * 10 });
  }

  private draw(count: DrawCount): void {
    const { ModelBag, ModelSage } = DI.ModelMgr;
    const { refId: poolId, callVoucher } = sagePool(this.indexNow);
    // Finds the first voucher that falls short. With 9 owned and 1 needed per draw, one draw
    // passes (9 < 1 is false), but ten are refused (9 < 10).
    const lacking = callVoucher.find(({ refId, number }) => ModelBag.getBagItemNum(refId) < number * count);
    if (lacking) {
      DI.showTipFW('聚义令不足！');
      DI.CtrlMgr.CtrlBag.showItemFrom(lacking.refId);
      return;
    }
    if (count === 1) void ModelSage.CmdSummonOnceReqMsg(poolId);
    else void ModelSage.CmdSummonTenTimesReqMsg(poolId);
  }

  private showOne({ poolRefId, item }: CmdSummonOnceRspMsg): void {
    // A single draw may answer without an item; the list is then empty and just the coins are
    // shown.
    this.showDrawn(poolRefId, item ? [item] : [], 1);
  }

  private showTen({ poolRefId, item }: CmdSummonTenTimesRspMsg): void {
    this.showDrawn(poolRefId, item, 10);
  }

  /** The coins that every draw gives come first, then the drawn goods. */
  private showDrawn(poolId: number, drawn: readonly CmdSummonVO[], count: DrawCount): void {
    // A pool without a row, or a row without `point`, adds no coins.
    const { point = [] } = DI.Ref.RefMgrpoolInfoRef.getRef('refId', poolId) ?? {};
    // The table holds the coins of one draw: 20 become 200 for ten draws.
    const points = point.map(({ refId, number }): Goods => ({ refId, number: number * count }));
    const goods = drawn.map(({ itemRefId, amount }): Goods => ({ refId: itemRefId, number: amount }));
    void DI.ModelMgr.ModelSummon.showDrawn([...points, ...goods], false);
  }
}
