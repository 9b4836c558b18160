/*
 * Lets the player pick a daily copy and shows its stages with the sweeps left today. Opening the
 * screen joins table rows into copies and chooses one; the choice is shared state that the list
 * cells, the buttons and the event handlers read. Choosing a copy, a new day and the results of
 * fights, sweeps and purchases lead to a refresh, which may wait for the server before it fills
 * the stage list. Sweeping all copies takes two steps: the server's offer arrives as an event, and
 * the player's consent sends the actual request.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import { RDAllBase2 } from '#app/game/red-dot/rd-all-base2';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import type { CmdCommonTrialSweepAllInfoRspMsg } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { ResourceMgr } from '#engine/resource-mgr';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { Toggle } from '#platform/ui/toggle';
import { askToPay, purchasesLeft, sweepQuestion } from '../sweep-offers';
import { ViewGameCopyItem } from '../view-game-copy-item';
import { spendAllSweeps } from './one-key-sweep';

/** Screen of the daily copies. Opens with the name of a copy. Default: the first one. */
export class GameCopyDailyInstance extends GameLayerProxy<string | undefined> {
  override getUIClass = () => LayerGameCopyDailyInstance;
  override getUrl = () => 'ui://战役/组件_战役_日常副本';
}

/**
 * A table row joined with its battle type and stages. The objects are built once per opening and
 * compared by identity.
 */
interface Copy {
  readonly row: RefRow<'dailycopyRef'>;
  /** Type of the copy's battles. `undefined` for a copy without stages. */
  readonly type: number | undefined;
  readonly stages: readonly RefRow<'commonTrialRef'>[];
}

class LayerGameCopyDailyInstance extends GameLayer<GameCopyDailyInstance> {
  override readonly closesForOthers = true;
  /**
   * Covers the tables that the copies, their stages and the opening conditions are read from.
   */
  override readonly tables = ['dailycopyRef', 'commonTrialRef', 'trialZonesRef', 'functionOpenRef'] as const;

  private copies: readonly Copy[] = [];
  /**
   * Changes only when an open copy is chosen; a locked one leaves it as it was.
   */
  private copy: Copy | undefined;

  override init(name: string | undefined): void {
    const { com } = this;
    this.copies = DI.Ref.RefMgrdailycopyRef.getRefAll().map(copyOf);
    const list = com.tm('list_btn', List);
    list.initVirtualList(this, this.showCopy, (_index, _cell, copy: Copy) => this.choose(copy));
    list.update(this.copies);
    com.tm('list_instance', List).of(ViewGameCopyItem).initVirtualList(undefined, showStage);
    com.tm('lb_time').text = '';

    const { ModelGameCopy } = DI.ModelMgr;
    com.tm('btn_help').setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.DAILY_INSTANCE));
    // A copy without stages has no type, so the button does nothing for it.
    com.tm('btn_one_mop_up').setClick(() => this.copy?.type && spendAllSweeps(this.copy.type));
    com
      .tm('com_mop_up_all.btn_mop_up_all')
      .setClick(() =>
        ModelGameCopy.CmdCommonTrialSweepAllInfoReqMsg(com.tm('com_mop_up_all.tg', Toggle).selected),
      );

    // An unknown or omitted name gives -1, which is raised to 0, the first copy.
    const first = Math.max(
      this.copies.findIndex(({ row }) => row.name === name),
      0,
    );
    list.scrollToView(first);
    this.choose(this.copies[first]);
  }

  override enter(): void {
    const { DIEvent } = DI;
    watchBadges(this, [RedDotType.RDGameCopyDailyInstanceAll], this.showCopies);
    this.listen(DIEvent, DIEventType.UpdateTrialSweep, ({ type }) => {
      // Other copies can change while this one is shown; their numbers aren't on screen, so they
      // need no refresh.
      if (type === this.copy?.type) void this.refresh();
    });
    this.listen(DIEvent, DIEventType.UpdateTrialChargeCount, ({ type }, refId) => {
      if (type === this.copy?.type) void this.refresh();
      // A purchase is followed by one sweep of the same stage. This happens whichever copy is
      // shown, unlike the refresh above.
      void DI.ModelMgr.ModelGameCopy.sweepReqMsg(type, refId, 1);
    });
    this.listen(DIEvent, DIEventType.COMMON_TRIAL_FIGHT_OVER, () => void this.refresh());
    // The counts held by the client belong to the day before, so they are reloaded.
    this.whenDayBegins(() => void this.refresh(true));
    this.listen(DIEvent, DIEventType.COMMON_TRIAL_SWEEP_ALL_INFO, offerSweepOfAll);
    this.listen(DIEvent, DIEventType.COMMON_TRIAL_SWEEP_ALL, ({ cmdGoodsList }) => {
      DI.CtrlMgr.CtrlTip.showRewardGet(cmdGoodsList.tlCmdGoods);
      void this.refresh(true);
    });
  }

  // ---- The copies

  private showCopies(): void {
    this.com.tm('list_btn', List).refreshVirtualList();
  }

  private showCopy(index: number, cell: Component, copy: Copy): void {
    const { nameIcon, itemIcon } = copy.row;
    cell.setSelectedPage('选中', copy === this.copy);
    for (const [picture, name] of [
      ['sp_lb', nameIcon],
      ['sp_icon', itemIcon],
    ]) {
      cell.tm(picture).icon = ResourceMgr.handlePath(name);
      cell.tm(picture).grayed = !isOpen(copy, false);
    }
    const badges = DI.ModelMgr.ModelRedDot.getRD(RedDotType.RDGameCopyDailyInstanceAll, RDAllBase2);
    // A missing badge or part counts as inactive and shows no dot.
    cell.setSelectedPage('红点', !!badges?.getRDSub(index)?.getIsActive());
  }

  private choose(copy: Copy): void {
    if (!isOpen(copy, true)) return;
    this.copy = copy;
    // The cells compare their copy with the chosen one, so they must be redrawn after the
    // assignment to move the highlight.
    this.showCopies();
    this.com.tm('sp_title').icon = ResourceMgr.handlePath(copy.row.bgIcon);
    void this.refresh(true);
  }

  // ---- Stages of the chosen copy

  /** @param isFresh - reloads the player's progress from the server */
  private async refresh(isFresh = false): Promise<void> {
    const { com, copy } = this;
    const { ModelGameCopy } = DI.ModelMgr;
    const { type, stages } = copy!;
    const list = com.tm('list_instance', List);
    // Without a battle type there is no progress to ask for, so the list is emptied before any
    // request.
    if (type === undefined) {
      list.clear();
      return;
    }
    // The counts and the recommended stage below come from the model, so the reload has to finish
    // first.
    if (isFresh) await ModelGameCopy.RefreshNetData([type]);
    const buyable = await purchasesLeft(type);
    // The player may have closed the screen or chosen another copy during the waits. Without this
    // check, a late answer would overwrite the newer copy's stages.
    if (!this.isValid || copy !== this.copy) return;

    // Adds the sweeps left to those that can still be bought, for example 2 + 3 = 5. Progress that
    // isn't known counts as 0.
    const sweeps = (ModelGameCopy.getChallengeInfo(type)?.challengeLeftCount ?? 0) + buyable;
    com.tm('lb_time').text = String(sweeps);
    com.tm('btn_one_mop_up').visible = sweeps > 0;
    list.update(stages);
    // Prefers the stage recommended for sweeping, then the current challenge, then the next one.
    // If there is none, the search below finds no place and the list isn't scrolled.
    const shown =
      ModelGameCopy.getRecommendMopUpStage(type) ??
      ModelGameCopy.getCurrentChallengeStage(type) ??
      ModelGameCopy.getNextChallengeStage(type);
    const place = stages.findIndex(({ refId }) => refId === shown?.refId);
    if (place >= 0) list.scrollToView(place, true, true);
  }
}

/**
 * Links a copy to its stages through the zone's battle type: a fightType of "3" selects the stages
 * of type 3. The type is dropped if no stage matches, so a defined type guarantees at least one
 * stage.
 */
function copyOf(row: Copy['row']): Copy {
  const zone = DI.Ref.RefMgrtrialZonesRef.getRef('trialZonesRefId', row.id);
  const type = zone && Number(zone.fightType);
  const stages = DI.Ref.RefMgrcommonTrialRef.getRefAll().filter(stage => stage.type === type);
  return { row, stages, type: stages.length ? type : undefined };
}

/**
 * A copy without an entry in the opening table counts as open. Drawing the list passes false for
 * the tip, while a player's choice passes true.
 */
function isOpen({ row }: Copy, withTip: boolean): boolean {
  const opening = DI.Ref.RefMgrfunctionOpenRef.getRef('name', row.name);
  return !opening || DI.ModelMgr.ModelTask.checkOpen(opening.refId, withTip);
}

/**
 * Passes only the stage's id to the cell, along with the requests that it can start.
 */
function showStage(_index: number, cell: ViewGameCopyItem, { refId }: Copy['stages'][number]): void {
  const { ModelGameCopy } = DI.ModelMgr;
  cell.setData(
    refId,
    (type, stage) => void ModelGameCopy.challengeReqMsg(type, stage),
    (type, stage, times) => void ModelGameCopy.sweepReqMsg(type, stage, times),
  );
}

function offerSweepOfAll(offer: CmdCommonTrialSweepAllInfoRspMsg, isPaid: boolean): void {
  const { freeTimes, diamondTimes, diamond } = offer;
  // Neither free nor paid sweeps are left, so a question would have nothing to offer.
  if (!freeTimes && !diamondTimes) {
    DI.showTipFW('没有副本可以扫荡');
    return;
  }
  // The question shows the price in short form, while the payment below gets the exact number.
  const question = sweepQuestion(freeTimes, diamondTimes, BigNum.shortNumNew(diamond), '<br/>');
  const { ModelGameCopy } = DI.ModelMgr;
  // The second callback requests a new offer, which comes back to this function as an event, so a
  // changed price leads to a new question.
  askToPay(
    question,
    diamond,
    () => ModelGameCopy.CmdCommonTrialSweepAllReqMsg(isPaid),
    () => ModelGameCopy.CmdCommonTrialSweepAllInfoReqMsg(isPaid),
  );
}
