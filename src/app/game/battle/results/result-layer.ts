import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import { TaskQueue } from '#framework/task-queue';
import { LayerOrder } from '#framework/ui/layer-order';
import type { AnyProxy, OpenArguments } from '#framework/ui/ui-base-proxy';
import { UIMgr } from '#framework/ui/ui-mgr';
import type { BattleEnterParam } from '../battle-enter-param';
import type { BattleMgr } from '../entry/battle-mgr';
import { fightTypeOf } from '../fight-type';
import { showChampion } from './champion';
import { countDown } from './count-down';

/** Parameters of the result screens of duels. */
export type DuelResult = [battle: BattleEnterParam, isWin: boolean];

const battleOf = (params: BattleEnterParam | DuelResult): BattleEnterParam =>
  Array.isArray(params) ? params[0] : params;

/** Milliseconds between checks whether a result can be shown. */
const pollInterval = 200;

/** Results that wait until the current battle and its result are closed. */
const pendingResults = new TaskQueue();

/** Proxy of a result screen. */
export abstract class ResultProxy<
  Params extends BattleEnterParam | DuelResult = BattleEnterParam,
> extends GameLayerProxy<Params> {
  /**
   * Opens the result. If it belongs to a battle in the background, waits until the shown battle and its result are
   * closed.
   */
  override load(...params: OpenArguments<Params>): void {
    const { battleMgr } = DI.CtrlMgr.CtrlBattle;
    if (!battleMgr.isBehindAnother(fightTypeOf(battleOf(params[0] as Params)))) {
      super.load(...params);
      return;
    }
    void pendingResults.queue(this, async () => {
      await FW.Task.waitUntil(() => !battleMgr.isValid || canBeSeen(battleMgr), undefined, pollInterval);
      if (battleMgr.isValid) super.load(...params);
    });
  }

  override getHasBackground(): boolean {
    return true;
  }

  override getSortOrder(): LayerOrder {
    return LayerOrder.EjectLevel;
  }
}

/** Whether no battle or result is on the screen, and no screen is opening or closing. */
function canBeSeen({ watchedType }: BattleMgr): boolean {
  const { instance } = UIMgr;
  const isTaken = instance.getAllRunning().some(proxy => proxy instanceof ResultProxy);
  return watchedType === undefined && !isTaken && !instance.isWorking();
}

/** Seconds before a result closes by itself. */
const autoCloseDelay = 5;

/** View of a result screen. Pauses the music. */
export abstract class ResultLayer<Proxy extends AnyProxy> extends GameLayer<Proxy> {
  /** Selects the sound of a victory or a defeat. */
  protected abstract readonly isWon: boolean;

  override async preloadRefs(): Promise<void> {
    await Promise.all([super.preloadRefs(), DI.Ref.preload('skinRef')]);
  }

  override init(params: BattleEnterParam | DuelResult): void {
    const battle = battleOf(params);
    if (this.com.find('triumph')) showChampion(this.com, battle.report);
    this.com.tm('btn_confirm').setClick(this.unload, this);
    this.com.tm('btn_statistics').setClick(() => DI.CtrlMgr.CtrlBattle.battleCount.load(battle));
  }

  override enter(_params: BattleEnterParam | DuelResult): void {
    DI.CtrlMgr.CtrlAudio.pauseMusic();
    DI.CtrlMgr.CtrlAudio.playSound(this.isWon ? 'sound_victory' : 'sound_defeat');
  }

  override exit(): void {
    DI.CtrlMgr.CtrlAudio.resumeMusic();
  }

  /** Starts the countdown after which `onTimeOver` is called. */
  protected startCountdown(): void {
    countDown(this, autoCloseDelay, () => this.onTimeOver());
  }

  protected onTimeOver(): void {
    this.unload();
  }
}
