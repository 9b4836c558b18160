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

/** What the results of duels are opened with. */
export type DuelResult = [battle: BattleEnterParam, isWin: boolean];

const battleOf = (params: BattleEnterParam | DuelResult): BattleEnterParam =>
  Array.isArray(params) ? params[0] : params;

/** Milliseconds between two looks at whether a result can be shown. */
const pause = 200;

/** The results that wait to be shown. */
const waiting = new TaskQueue();

/** The proxy of a screen that tells how a battle has ended. */
export abstract class ResultProxy<
  Params extends BattleEnterParam | DuelResult = BattleEnterParam,
> extends GameLayerProxy<Params> {
  /** The result of a battle that went on unseen waits for the one that the player watches, and for its result. */
  override load(...params: OpenArguments<Params>): void {
    const { battleMgr } = DI.CtrlMgr.CtrlBattle;
    if (!battleMgr.isBehindAnother(fightTypeOf(battleOf(params[0] as Params)))) {
      super.load(...params);
      return;
    }
    void waiting.queue(this, async () => {
      await FW.Task.waitUntil(() => !battleMgr.isValid || canBeSeen(battleMgr), undefined, pause);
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

/** Whether neither a battle nor another result is on the screen, or about to open. */
function canBeSeen({ watchedType }: BattleMgr): boolean {
  const { instance } = UIMgr;
  const isTaken = instance.getAllRunning().some(proxy => proxy instanceof ResultProxy);
  return watchedType === undefined && !isTaken && !instance.isWorking();
}

/** How long a result stays by itself, in seconds. */
const patience = 5;

/** The view of such a screen. No music plays while it is open. */
export abstract class ResultLayer<Proxy extends AnyProxy> extends GameLayer<Proxy> {
  /** Whether the player has won. */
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

  /** Lets the screen go on by itself after a while. */
  protected startCountdown(): void {
    countDown(this, patience, () => this.onTimeOver());
  }

  protected onTimeOver(): void {
    this.unload();
  }
}
