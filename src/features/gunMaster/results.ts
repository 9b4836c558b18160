/*
 * Shows the windows after a lost or won stage. Both leave the buttons to `ResultWindow` and differ
 * in their `rules`: a loss leads to the retry event, a win to the one for the next stage. The
 * battle screen names the same two events.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { ResultWindow } from '#app/game/small-game/result-window';
import { LayerOrder } from '#framework/ui/layer-order';
import { BattleDataGunMaster } from './gun-battle';

/**
 * A function, because `index.ts` imports this module before it registers the controller.
 */
const game = () => DI.CtrlMgr.CtrlGunMaster!;

/** Result of a lost stage. */
export class GunMasterResultFail extends GameLayerProxy {
  override getUIClass = () => LayerGunMasterResultFailWin;
  override getUrl = () => 'ui://小游戏_枪击达人/组件_枪击达人_失败';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerGunMasterResultFailWin extends ResultWindow<GunMasterResultFail> {
  protected override readonly rules = {
    game,
    leave: ['按钮_退出'],
    goOn: ['按钮_重新挑战'],
    event: DIEventType.gunMasterRetry,
  } as const;
}

/** Result of a won stage. Opens with the number of the stage. */
export class GunMasterResultWin extends GameLayerProxy<number> {
  override getUIClass = () => LayerGunMasterResultWinWin;
  override getUrl = () => 'ui://小游戏_枪击达人/组件_枪击达人_胜利';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerGunMasterResultWinWin extends ResultWindow<GunMasterResultWin> {
  override readonly tables = ['gunMasterStage'] as const;

  protected override readonly rules = {
    game,
    leave: ['按钮_退出', '按钮_关闭'],
    goOn: ['按钮_下一关', '按钮_继续'],
    event: DIEventType.gunMasterNext,
  } as const;

  override init(stage: number): void {
    // The last stage has no successor in the table, so `showVictory` gets `true` as its second
    // argument there.
    const next = BattleDataGunMaster.instance.getRefStage().getRef('stage', stage + 1);
    this.showVictory(stage, !next);
  }
}
