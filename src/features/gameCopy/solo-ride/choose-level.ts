/*
 * Shows three difficulty buttons and locks those that the ride's progress has not opened yet. The
 * open flags are read once, when the dialog is built. A tap on an open button sends the choice to
 * the model, and the dialog doesn't close itself.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { ExpeditionDifficultyEnum } from '#app/enum/copies';

/** Dialog to choose today's difficulty of the solo ride. */
export class GameCopyExpeditionChooseLevel extends GameLayerProxy {
  override getUIClass = () => LayerGameCopyExpeditionChooseLevel;
  override getUrl = () => 'ui://战役/组件_战役_千里单骑_选择难度';
}

class LayerGameCopyExpeditionChooseLevel extends GameLayer<GameCopyExpeditionChooseLevel> {
  override readonly closesForOthers = true;

  override init(): void {
    const { ModelGameCopyExpedition } = DI.ModelMgr;
    const info = ModelGameCopyExpedition.getInfo();
    const { ORDINARY, DIFFICULT, HELL } = ExpeditionDifficultyEnum;
    const open = {
      [ORDINARY]: info?.getIsOpenNormal(),
      [DIFFICULT]: info?.getIsOpenHard(),
      [HELL]: info?.getIsOpenHell(),
    };
    for (const difficulty of [ORDINARY, DIFFICULT, HELL] as const) {
      const key = this.com.tm2(`btn_level${difficulty}`);
      // Without loaded progress the flag is undefined, so the button shows as locked and a tap
      // gives only the tip.
      key.setSelectedPage('锁', !open[difficulty]);
      key.setClick(() => {
        if (open[difficulty]) void ModelGameCopyExpedition.cmdExpeditionDifficultyReqMsg(difficulty);
        else DI.showTipFW('通关上一难度后开启');
      });
    }
  }
}
