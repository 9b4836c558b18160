import { DI } from '#app/controller/di';
import { TokenWindow } from '#app/game/festival/token-window';
import { betToken } from './table-names';

/** Dialog to bet tokens on a boat. Opens with the boat's id. */
export class ShipGuessing extends TokenWindow {
  override readonly token = betToken;

  override getUrl = () => 'ui://端午粽意/组件_端午粽意_龙舟竞渡_竞猜';

  override maxCount(owned: number): number {
    return owned;
  }

  override use(count: number): Promise<boolean> {
    return DI.ModelMgr.ModelDuanWu.CmdActivityDragonBoatGuessReqMsg(this.initParams, count);
  }
}
