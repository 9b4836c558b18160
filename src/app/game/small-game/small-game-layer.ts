import { GameLayer } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { DIEventType } from '#app/controller/di-event-type';
import { EngineMain } from '#engine/engine-main';
import { FW } from '#framework/fw';
import { FWEventType } from '#framework/fw-event-type';
import type { AnyProxy, ParamsOf } from '#framework/ui/ui-base-proxy';
import type { Point } from '#platform/point';
import { Component } from '#platform/ui/component';
import { ProgressBar } from '#platform/ui/progress-bar';
import type { UIEvent } from '#platform/ui/ui-event';
import { feedback } from './feedback';
import { type FieldBattle, FieldState } from './field-battle';
import { sortByDepth } from './geometry';
import type { SmallGameController } from './small-game-controller';

/** Milliseconds of preview before the stage pauses until the first touch. */
const previewTime = 1800;
/** Milliseconds before the result window opens. */
const resultDelay = 1300;
const sortEvery = 200;
const allGames = [1, 2, 3];

/**
 * Base class for the screen of a mini-game. It is controlled with one finger. A stage starts with the first touch;
 * until then an animated hand shows what to do.
 *
 * The design needs the child `ground`, which contains `field` and, above it, `air`, and the child `hint`.
 */
export abstract class SmallGameLayer<Proxy extends AnyProxy> extends GameLayer<Proxy> {
  /** UI packages of the units and effects. */
  protected abstract readonly packages: readonly string[];
  protected abstract readonly game: () => SmallGameController;
  /** Events that repeat the stage and start the next one. */
  protected abstract readonly retry:
    | DIEventType.zombieGameRetry
    | DIEventType.defendZombieRetry
    | DIEventType.gunMasterRetry;
  protected abstract readonly next:
    | DIEventType.zombieGameNext
    | DIEventType.defendZombieNext
    | DIEventType.gunMasterNext;

  protected battle: FieldBattle | undefined;
  /** Whether the player has touched the field since the stage started. */
  private hasBegun = false;
  private hasAllGames = false;
  private sinceSorted = 0;

  /** Creates the stage with the player on an empty field. */
  protected abstract startBattle(stage: number): FieldBattle;
  protected abstract hasStage(stage: number): boolean;
  protected abstract openResult(stage: number, won: boolean): void;
  /** Moves the player to the finger; `undefined` when it is lifted. */
  protected abstract steer(point: Point | undefined): void;

  override async initAsync(params: ParamsOf<Proxy>): Promise<void> {
    await super.initAsync(params);
    await Promise.all(this.packages.map(name => FW.UIPackageMgr.loadByPkgNameAsync(name)));
  }

  override init(): void {
    const { versionData } = DI.ModelMgr.ModelPublicData;
    const ground = this.com.tm('ground');
    // Render them separately, so that changes in one don't redraw the other.
    for (const layer of ['field', 'air']) ground.tm(layer).view.enableRenderGroup();
    ground.opaque = true;
    ground.setOn('touchBegin', this.onTouch, this);
    ground.setOn('touchMove', this.onTouch, this);
    for (const end of ['touchEnd', 'touchCancel'] as const) ground.setOn(end, () => this.steer(undefined));
    this.com.tm('btn_exit').setClick(this.askToLeave, this);
    this.hasAllGames = versionData.getMiniGameType() === 'all';
    for (const game of allGames) {
      this.com.find(`hint.games.btn_game_${game}`)?.setClick(() => this.changeTo(game));
    }
  }

  override enter(): void {
    feedback.open(this.com.tm('ground.air', Component), this.com.tm('ground', Component));
    this.listen(DI.DIEvent, this.retry, () => this.begin(this.battle!.stage));
    this.listen(DI.DIEvent, this.next, () => this.begin(this.stageAfter(this.battle!.stage)));
    this.listen(FW.FWEvent, FWEventType.onHide, this.rest);
    this.listen(DI.Net, 'starreconnect', this.rest);
    DI.CtrlMgr.CtrlAudio.playBattleBgm();
    const reached = Number(EngineMain.readLocalStorage(this.className));
    this.begin(this.hasStage(reached) ? reached : 1);
    this.game().hasField = true;
  }

  override update(elapsed: number): void {
    const { battle } = this;
    battle?.update(elapsed);
    if (battle) this.com.tm('top.progress', ProgressBar).value = battle.progress;
    this.sinceSorted += elapsed;
    if (this.sinceSorted < sortEvery) return;
    this.sinceSorted = 0;
    sortByDepth(this.com.tm('ground.field', Component));
  }

  override exit(): void {
    this.battle?.destroy();
    feedback.close();
    const { CtrlMainCity, CtrlAudio } = DI.CtrlMgr;
    if (CtrlMainCity.isEnterMainCity) CtrlAudio.playMainCityBgm();
  }

  /** Returns the next stage. The first follows the last. */
  private stageAfter(stage: number): number {
    return this.hasStage(stage + 1) ? stage + 1 : 1;
  }

  private begin(stage: number): void {
    this.battle?.destroy();
    const battle = this.startBattle(stage);
    battle.onEnd = won => this.onEnd(won);
    this.battle = battle;
    this.hasBegun = false;
    this.showHint();
    const stopShow = () => {
      if (battle === this.battle && !this.hasBegun) this.rest();
    };
    this.toolSet.addDelay(previewTime, stopShow, this);
  }

  /** Pauses the stage while the game is in the background or the connection is lost. */
  private rest(): void {
    if (this.battle?.state !== FieldState.start) return;
    this.battle.state = FieldState.pause;
    this.steer(undefined);
    this.showHint();
  }

  private showHint(): void {
    this.com.tm('hint').visible = true;
    this.com.tm('hint.games').visible = this.hasAllGames && !this.hasBegun;
  }

  private onTouch({ x, y }: UIEvent): void {
    const hint = this.com.tm('hint');
    if (hint.visible) {
      hint.visible = false;
      this.hasBegun = true;
      this.battle!.state = FieldState.start;
    }
    this.steer(this.com.tm('ground').globalToLocal(x, y));
  }

  private onEnd(won: boolean): void {
    const { stage, killCount } = this.battle!;
    this.game().resultText = FW.G_W(`击退 ${killCount} 名尸兵`);
    if (won) EngineMain.saveLocalStorage(this.className, String(this.stageAfter(stage)));
    this.toolSet.addDelay(resultDelay, () => this.openResult(stage, won), this);
  }

  // ---- Leaving

  /**
   * Asks before leaving a running stage. Leaves at once before the first touch; after the end, the result window opens
   * anyway.
   */
  private askToLeave(): void {
    const battle = this.battle!;
    if (!this.hasBegun) this.leave();
    if (!this.hasBegun || battle.state === FieldState.end) return;
    battle.state = FieldState.pause;
    const goOn = () => {
      const isResting = this.com.tm('hint').visible;
      if (battle.state === FieldState.pause && !isResting) battle.state = FieldState.start;
    };
    DI.CtrlMgr.CtrlTip.showPanelTip({
      tip: FW.G_W('现在离开，本关将从头再来。'),
      isDouble: true,
      btn1Text: FW.G_W('离开'),
      leftCallback: this.leave,
      leftCallbackCaller: this,
      btn2Text: FW.G_W('继续'),
      rightCallback: goOn,
      rightCallbackCaller: this,
      closeCallback: goOn,
      closeCallbackCaller: this,
    });
  }

  private leave(): void {
    this.game().leave(null, DI.ModelMgr.ModelLogin.isPassMiniGame);
  }

  /** Switches to another mini-game, unless it fails to load. */
  private async changeTo(game: number): Promise<void> {
    const { CtrlMainCity } = DI.CtrlMgr;
    if (!(await CtrlMainCity.loadMiniGame(game))) return;
    this.game().closeBattle();
    await CtrlMainCity.requestMiniGameState(game, true);
  }
}
