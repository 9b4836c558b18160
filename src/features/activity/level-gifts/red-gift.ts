/*
 * Lists red packets for player levels plus a daily one, and lets the player claim them. On entry
 * and whenever a day begins, the layer asks the server for the claimed ids, and updateView turns
 * them and the table into sorted rows with a state. A tap on an open packet claims it, and the ids
 * in the answer go through updateView again, so the layer keeps no claimed ids of its own.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { RequestLevelGiftInfo, RequestLevelGiftTakeReward } from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { RefRow } from '#app/ref/ref-rows';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Red packets for reached levels, and a daily one after the last level. */
export class ActivityRedGift extends GameLayerProxy {
  override getUIClass = () => LayerActivityRedGift;
  override getUrl = () => 'ui://万元红包/组件_万元红包';
  override getSortOrder = () => LayerOrder.EjectLevel;
  override GetIsGameLayer = () => true;
  override getHasBackground = () => true;
}

/**
 * The numbers are also the page indexes of the 状态 controller, which showGift sets directly, so
 * their order has to match the layout.
 */
enum GiftState {
  open,
  locked,
  taken,
}

interface Gift {
  row: RefRow<'levelGiftRef'>;
  state: GiftState;
}

class LayerActivityRedGift extends GameLayer<ActivityRedGift> {
  override readonly tables = ['levelGiftRef'] as const;

  override init(): void {
    this.com.tm('list', List).initVirtualList(this, showGift, this.tapGift);
  }

  override enter(): void {
    this.whenDayBegins(this.load);
    void this.load();
  }

  private async load(): Promise<void> {
    const answer = await DI.Net.send(new RequestLevelGiftInfo());
    // The screen may have been closed while the request was under way.
    if (answer && this.isEnter) this.updateView(answer.rewardIds);
  }

  /** The daily gift comes after unclaimed level gifts and before claimed ones. */
  private updateView(taken: readonly number[]): void {
    const rows = DI.Ref.RefMgrlevelGiftRef.getRefAll();
    const isTaken = ({ refId }: { refId: number }) => taken.includes(refId);
    const levels = rows.filter(({ level }) => level > 0);
    const open = levels.filter(row => !isTaken(row));
    const daily = rows.filter(({ level }) => level <= 0);
    const own = DI.CacheMgr.getCmdPlayer()?.level ?? 0;
    const stateOf = (row: Gift['row']) => {
      if (isTaken(row)) return GiftState.taken;
      // At level 25 with nothing claimed, 10 and 20 are open and 30 is locked. The daily row, with
      // level 0 or less, opens only when every level row is claimed, not merely reached.
      const isReached = row.level > 0 ? own >= row.level : !open.length;
      return isReached ? GiftState.open : GiftState.locked;
    };
    const gifts = [...open, ...daily, ...levels.filter(isTaken)];
    this.com.tm('list', List).update(gifts.map((row): Gift => ({ row, state: stateOf(row) })));
  }

  private async tapGift(_index: number, _packet: Component, { row, state }: Gift): Promise<void> {
    if (state === GiftState.taken) DI.showTipFW('已领取');
    if (state !== GiftState.open) return;
    const answer = await sendOnce(new RequestLevelGiftTakeReward({ rewardId: row.refId }));
    if (!answer) return;
    // The reward is shown even if the screen has closed meanwhile; only the redraw needs it open.
    DI.CtrlMgr.CtrlTip.showRewardGet(row.reward);
    if (this.isEnter) this.updateView(answer.rewardIds);
  }
}

function showGift(_index: number, packet: Component, { row, state }: Gift): void {
  const { level, reward } = row;
  packet.tm('lb_lv').text = level > 0 ? level + FW.G_W('级') : FW.G_W('满级每日红包');
  packet.tm('lb_money').text = reward[0].number + FW.G_W('元真充卡');
  packet.setSelectedIndex('状态', state);
}
