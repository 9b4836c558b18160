/*
 * Shows the queues, the round, the remaining draws and the countdown of the event, and starts
 * ten-draws for a queue. The state is shared through ModelSummon: an info answer replaces it and a
 * ten-draw changes it in place, so show reads it afresh each time. A draw that has an index and
 * heroes in the state is still undecided. It is reopened rather than drawn again, and drawing for
 * another queue needs a confirmation. When the countdown ends, this layer closes along with the
 * screens opened from it.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import { crazyThousandPoolId } from '#app/enum/summon';
import type { CmdSummonCrazyThousandInfoRspMsg } from '#app/generated/messages';
import { closeIfOpen } from '#app/utils/close-if-open';
import { TimeUtil } from '#app/utils/time-util';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { LayerOrder } from '#framework/ui/layer-order';
import { Component } from '#platform/ui/component';
import {
  drawsLeft,
  hasTaken,
  heroesIn,
  nameOf,
  queues,
  settingOf,
  showQueuedHero,
} from './crazy-thousand-state';

type State = CmdSummonCrazyThousandInfoRspMsg;

/** Event with a thousand draws: ten-draws fill the queues, and the player takes the best of them. */
export class SummonCrazyThousand extends GameLayerProxy {
  override getUIClass = () => LayerSummonCrazyThousand;
  override getUrl = () => 'ui://疯狂千抽/组件_疯狂千抽1';
  override getSortOrder = () => LayerOrder.EjectLevelP;
}

class LayerSummonCrazyThousand extends GameLayer<SummonCrazyThousand> {
  override openEffectName = 'LayerSummonCrazyThousand';
  override readonly tables = ['poolConfigRef', 'poolInfoRef'] as const;
  override readonly closesForOthers = true;

  /** End of the period, in seconds. */
  private periodEnd = 0;
  /**
   * Keeps the undecided draw from reopening on later info events, which also follow each
   * successful save or take.
   */
  private hasAskedToContinue = false;

  override async initAsync(): Promise<void> {
    await super.initAsync();
    // This package is loaded in addition to the one in the layer's URL, and initAsync waits for
    // it.
    await FW.UIPackageMgr.loadByPkgNameAsync('招募');
  }

  override init(): void {
    const { com } = this;
    const { CtrlNormal } = DI.CtrlMgr;
    com.tm('btn_help').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.fengkuanqianchou));
    com.tm('btn_formation').setClick(() => CtrlNormal.normalHeroStrongerMain.load());
    com.tm('btn_get').setClick(this.openTaking, this);
    com.tm('btn_get').setSelectedPage('红点', '有');
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.SUMMON_CRAZY_THOUSAND_INFO, this.takeState);
    void DI.ModelMgr.ModelSummon.CmdSummonCrazyThousandInfoReqMsg();
  }

  /** Updates the view after draws on the screen above. */
  override becomeTop(): void {
    // A ten-draw updates the stored state without an info event, so the view would otherwise keep
    // the old number of draws.
    this.show();
  }

  private takeState(state: State): void {
    // leftTime counts from the answer, so it is turned into a fixed end: at 1,000,000 ms with 60
    // seconds left, the end is 1060. Later calls of show can then reuse it although leftTime has
    // aged.
    this.periodEnd = TimeUtil.now() / 1000 + state.leftTime;
    this.show();
    if (this.hasAskedToContinue) return;
    // Set before the check, so a first answer without an undecided draw uses up the one chance
    // too.
    this.hasAskedToContinue = true;
    // Reopen an undecided draw.
    if (state.index && state.item.length) this.draw(state.index);
  }

  private show(): void {
    const state = DI.ModelMgr.ModelSummon.crazyThousandInfo;
    // Nothing is stored before the first info answer.
    if (!state) return;
    const { com } = this;
    const total = settingOf('crazyThousandTimes');
    com.tm('lb_left_time').text = StringUtil.format(
      FW.G_W('剩余抽取次数:{0}'),
      `${drawsLeft(state)}/${total}`,
    );
    com.tm('lb_chapter').text = StringUtil.format(FW.G_W('第({0})轮'), state.round);
    const isAnyKept = queues().some(queue => heroesIn(state, queue).length > 0);
    // Having no heroes in any queue takes precedence over having claimed.
    com.setSelectedPage('状态', !isAnyKept ? '不可领取' : hasTaken(state) ? '已领取' : '可领取');
    for (const queue of queues()) this.showQueue(com.tm(`com_${queue}`, Component), state, queue);
    this.showTime(state);
  }

  private showTime(state: State): void {
    const { com } = this;
    // The last round is the one whose number equals the count of configured days. With three
    // entries, an unclaimed round 3 counts down to the end, while rounds 1 and 2 count down to a
    // reset.
    const isLast = state.round === settingOf('crazyThousandDays').length;
    const isOver = isLast && hasTaken(state);
    com.tm('lb_time_title').text = FW.G_W(isLast && !isOver ? '结束倒计时:' : '重置倒计时:');
    // Once the last round is claimed there is nothing to wait for, so the period's end is no
    // longer passed on.
    showTimeLeft(this, com.tm('lb_time'), isOver ? 0 : this.periodEnd, { onEnd: () => this.end() });
    if (isOver) com.tm('lb_time').text = '00:00:00';
  }

  private showQueue(com: Component, state: State, queue: number): void {
    const [best] = heroesIn(state, queue);
    const isDrawn = state.index === queue && state.item.length > 0;
    // The red dot marks a queue where a tap leads somewhere: its own draw is undecided, or at
    // least ten draws are left.
    com.tm('btn_lucky_raw').setSelectedPage('红点', isDrawn || drawsLeft(state) >= 10);
    com.tm('btn_lucky_raw').setClick(() => this.draw(queue));
    com.tm('btn_lucky_raw').visible = !hasTaken(state);
    com.tm('btn_book').setClick(this.openTaking, this);
    // A queue without heroes offers a draw. One with heroes is marked as claimed only if takeIndex
    // contains it, so queues that weren't chosen still read as drawn.
    com.setSelectedPage('状态', !best ? '十连抽' : state.takeIndex.includes(queue) ? '已领取' : '已抽取');
    com.tm('lb_name').text = nameOf(queue);
    if (best) showQueuedHero(com.tm('com_hero', ViewHeroItem), best);
  }

  /** Draws for a queue. Asks first if that discards an undecided draw for another queue. */
  private draw(queue: number): void {
    const { index, item } = DI.ModelMgr.ModelSummon.crazyThousandInfo!;
    // With an undecided draw for queue 2, tapping queue 2 reopens it at once, while tapping queue
    // 3 asks first. With no undecided draw there is nothing to lose and no question.
    if (!index || index === queue || !item.length) {
      this.drawFor(queue);
      return;
    }
    DI.CtrlMgr.CtrlTip.showPanelTip({
      tip: StringUtil.format(
        FW.G_W('{0}抽到的武将尚未选定，另抽一队便会失去他们，是否继续？'),
        nameOf(index),
      ),
      isDouble: true,
      rightCallback: () => this.drawFor(queue),
    });
  }

  /** Draws ten heroes, or shows the undecided draw for this queue. */
  private drawFor(queue: number): void {
    const { ModelSummon } = DI.ModelMgr;
    // Read again, because the state may have changed while the question was open.
    const { index, item } = ModelSummon.crazyThousandInfo!;
    ModelSummon.crazyThousandNum = queue;
    // Showing the stored heroes costs no draws. Otherwise the model sends the request, stores the
    // ten heroes and opens the same screen.
    if (index === queue && item.length) DI.CtrlMgr.CtrlSummon!.showTen(crazyThousandPoolId, item);
    else void ModelSummon.CmdSummonTenTimesReqMsg(crazyThousandPoolId, queue);
  }

  private openTaking(): void {
    DI.CtrlMgr.CtrlSummon!.summonCrazyThousandTake.load();
  }

  private end(): void {
    FW.Log.log('千充结束！');
    // The controller exists by now, since it created this layer.
    const { summonCrazyThousandTake, ten } = DI.CtrlMgr.CtrlSummon!;
    this.unload();
    closeIfOpen(summonCrazyThousandTake);
    closeIfOpen(ten);
  }
}
