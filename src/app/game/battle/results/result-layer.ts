import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { LayerOrder } from '#framework/ui/layer-order';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { BattleEnterParam } from '../battle-enter-param';
import { showChampion } from './champion';
import { countDown } from './count-down';

/** What the results of duels are opened with. */
export type DuelResult = [battle: BattleEnterParam, isWin: boolean];

/** The proxy of a screen that tells how a battle has ended. */
export abstract class ResultProxy<
  Params extends BattleEnterParam | DuelResult = BattleEnterParam,
> extends GameLayerProxy<Params> {
  override getHasBackground(): boolean {
    return true;
  }

  override getSortOrder(): LayerOrder {
    return LayerOrder.EjectLevel;
  }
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
    const battle = Array.isArray(params) ? params[0] : params;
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
