/*
 * Turns the server's `CmdTipsVO` notices into banners, tips and events for the main screen. Added
 * and updated cache records both go to `handleTipsVO`, which finds the notice's row in `tipsRef`
 * and chooses the reaction by its key. Depending on the row's `showType`, the notice is then taken
 * out of the cache or stays there. `firstHandleCache` sends the notices already cached the same
 * way.
 */
import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdTipsVO } from '#app/generated/messages';
import { GameSession } from '#app/state/game-session';

/** Notice for an active buff of the endless trial. It stays on the main screen until the server removes it. */
const buffKey = 'endlessTrial_buff';

/** Shows notices of the server, for example on completed tasks or available goods. */
export class ModelTip extends ModelBehavior {
  /**
   * `declare` narrows the type without creating a field that would hide the inherited one.
   */
  declare static readonly instance: ModelTip;

  override readonly tables = ['tipsRef'] as const;

  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    this.listen(DI.CacheMgr.added, 'CmdTipsVO', this.cmdTipsVOAdd);
    this.listen(DI.CacheMgr.updated, 'CmdTipsVO', this.cmdTipsVOUpdate);
    this.listen(DI.CacheMgr.removed, 'CmdTipsVO', this.cmdTipsVORemove);
  }

  /** Shows notices that arrived before the player entered the city. */
  firstHandleCache(): void {
    // During a guide the notices stay in the cache untouched, so a later call can still show them.
    if (DI.CtrlMgr.CtrlGuide.isGuideRunning()) return;
    for (const notice of DI.CacheMgr.getTlCmdTipsVO()) this.handleTipsVO(notice);
  }

  handleTipsVO(notice: CmdTipsVO): void {
    const row = DI.Ref.RefMgrtipsRef.getRef('refId', notice.refId);
    // A notice without a row is ignored and remains cached.
    if (!row) return;
    if (row.key === 'task_achieved') void this.showAchievedTask(notice);
    else if (row.key === buffKey) DI.DIEvent.dispatchEvent(DIEventType.MAINUI_LEFT_TIP, buffKey, true);
    else if (row.key === 'mainStage_reward') DI.CtrlMgr.CtrlTip.showOnlineTip();
    // These types are shown once: without the removal, `firstHandleCache` would repeat them. The
    // notice goes even if its banner still waits for a battle to end, which is fine because
    // `showAchievedTask` has decoded the data before it waits.
    if (row.showType === 1 || row.showType === 2) {
      DI.CacheMgr.clearOneWithKey('CmdTipsVO', notice.refId);
    }
  }

  private cmdTipsVOAdd(notice: CmdTipsVO): void {
    this.log('cmdTipsVO', 'add', notice);
    this.handleTipsVO(notice);
  }

  private cmdTipsVOUpdate(notice: CmdTipsVO): void {
    this.log('cmdTipsVO', 'Update', notice);
    this.handleTipsVO(notice);
  }

  private cmdTipsVORemove(notice: CmdTipsVO): void {
    this.log('cmdTipsVO', 'Remove', notice);
    const row = DI.Ref.RefMgrtipsRef.getRef('refId', notice.refId);
    // Of the notices handled here, the buff's is the one that must be taken back; the false tells
    // the main screen to hide it.
    if (row?.key === buffKey) DI.DIEvent.dispatchEvent(DIEventType.MAINUI_LEFT_TIP, buffKey, false);
  }

  private async showAchievedTask({ extend }: CmdTipsVO): Promise<void> {
    const achieved = extend && DI.Net.protoMgr.decodeDataByName(extend.clazzName, extend.message);
    if (!achieved) return;
    this.log('cmdTipsVO', 'decode', achieved);
    const task = DI.ModelMgr.ModelTaskShow.getTaskRef(Number(achieved.refId));
    if (!task) {
      this.error('ref不存在', achieved.refId);
      return;
    }
    const { CtrlBattle, CtrlTip } = DI.CtrlMgr;
    // Taken before the wait, so that the check below concerns the session in which the task was
    // completed, even if another one has begun since.
    const session = GameSession.current;
    // In a battle it would cover the HP bars.
    if (CtrlBattle.opened) await session.waitUntil(() => !CtrlBattle.opened);
    if (!session.isOver) CtrlTip.showTaskTip(task.name, task.desc ?? '');
  }
}

/**
 * Adds the type of `DI.ModelMgr.ModelTip`; it creates nothing at run time.
 */
declare module '#app/controller/model-mgr' {
  interface Models {
    ModelTip: ModelTip;
  }
}
