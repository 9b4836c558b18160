import { DI } from '#app/controller/di';
import { TokenWindow } from '#app/game/festival/token-window';
import { TimeUtil } from '#app/utils/time-util';
import { betToken } from './table-names';

/** Dialog to bet tokens on a boat. Opens with the boat's id. */
export class ShipGuessing extends TokenWindow {
  override readonly token = betToken;

  override getUrl = () => 'ui://端午粽意/组件_端午粽意_龙舟竞渡_竞猜';

  override maxCount(owned: number): number {
    return owned;
  }

  override async use(count: number): Promise<boolean> {
    const { ModelDuanWu } = DI.ModelMgr;
    if (TimeUtil.nowSec() < ModelDuanWu.betsEnd) {
      return ModelDuanWu.CmdActivityDragonBoatGuessReqMsg(this.initParams, count);
    }
    DI.showTipFW('竞猜已截止');
    return true;
  }
}
