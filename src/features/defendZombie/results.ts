/*
 * Declares the two windows that end a stage, one for a loss and one for a win. Each is a pair: a
 * proxy that names the layout and the window class, and a window that hands its button names and
 * its event to `ResultWindow` through `rules`. Only the won window takes a parameter and reads a
 * table.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { ResultWindow } from '#app/game/small-game/result-window';

/**
 * A function, so that the controller is looked up on each call and not while this module loads.
 */
const game = () => DI.CtrlMgr.CtrlDefendZombie!;

/** Result window of a lost stage. */
export class DefendZombieResultFail extends GameLayerProxy {
  override getUIClass = () => LayerDefendZombieResultFailWin;
  override getUrl = () => 'ui://小游戏_抵御丧尸/组件_抵御丧尸_失败';
}

class LayerDefendZombieResultFailWin extends ResultWindow<DefendZombieResultFail> {
  protected override readonly rules = {
    game,
    leave: ['按钮_退出'],
    goOn: ['按钮_重新挑战'],
    event: DIEventType.defendZombieRetry,
  } as const;
}

/** Result window of a won stage. Its parameter is the number of the stage. */
export class DefendZombieResultWin extends GameLayerProxy<number> {
  override getUIClass = () => LayerDefendZombieResultWinWin;
  override getUrl = () => 'ui://小游戏_抵御丧尸/组件_抵御丧尸_胜利';
}

class LayerDefendZombieResultWinWin extends ResultWindow<DefendZombieResultWin> {
  override readonly tables = ['defendZombieStage'] as const;

  protected override readonly rules = {
    game,
    leave: ['按钮_退出', '按钮_关闭'],
    goOn: ['按钮_下一关', '按钮_继续'],
    event: DIEventType.defendZombieNext,
  } as const;

  override init(stage: number): void {
    // The row after the current stage decides whether there is a next one. For stage 5, a missing
    // row 6 makes the second argument true.
    const next = DI.Ref.RefMgrdefendZombieStage.getRef('stage', stage + 1);
    this.showVictory(stage, !next);
  }
}
