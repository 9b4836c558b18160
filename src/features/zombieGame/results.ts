/*
 * Defines the two windows that close a run. Each proxy names its layer class, and that class tells
 * `ResultWindow` through `rules` which buttons leave, which go on, and which event belongs to
 * going on. `LayerZombieGame` names the same two events as `retry` and `next`.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { ResultWindow } from '#app/game/small-game/result-window';
import { LayerOrder } from '#framework/ui/layer-order';

/**
 * A function, because `index.ts` imports this module before it registers the controller; reading
 * it at load time would be too early.
 */
const game = () => DI.CtrlMgr.CtrlZombieGame!;

/** Shown after a defeat. */
export class ZombieGameResultFail extends GameLayerProxy {
  override getUIClass = () => LayerZombieGameResultFailWin;
  override getUrl = () => 'ui://突出尸围/组件_突出尸围_失败';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerZombieGameResultFailWin extends ResultWindow<ZombieGameResultFail> {
  protected override readonly rules = {
    game,
    leave: ['btn_exit'],
    goOn: ['btn_again'],
    event: DIEventType.zombieGameRetry,
  } as const;
}

interface Victory {
  stage: number;
  /** Whether this was the last stage. */
  isPass: boolean;
}

/** Shown after a victory. */
export class ZombieGameResultWin extends GameLayerProxy<Victory> {
  override getUIClass = () => LayerZombieGameResultWinWin;
  override getUrl = () => 'ui://突出尸围/组件_突出尸围_胜利';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerZombieGameResultWinWin extends ResultWindow<ZombieGameResultWin> {
  protected override readonly rules = {
    game,
    leave: ['btn_exit', 'btn_close_2'],
    goOn: ['btn_next', 'btn_continue'],
    event: DIEventType.zombieGameNext,
  } as const;

  /**
   * `isPass` comes from the game window, which looks for a stage after this one.
   */
  override init({ stage, isPass }: Victory): void {
    this.showVictory(stage, isPass);
  }
}
