/*
 * Fits the shared festival lottery to the dragon boat festival. `zongzi` holds what the shared
 * code needs to know: tables, cost key, event and requests, which all go through `ModelDuanWu`.
 * The page, the wish window and the task window receive it as `lottery`, and the page names the
 * window classes that belong to it.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import type { FestivalLottery } from '#app/game/festival/lottery/lottery';
import { LotteryPage } from '#app/game/festival/lottery/page';
import { ChanceWindow, PrizeWindow } from '#app/game/festival/lottery/prizes';
import { DrawTaskWindow } from '#app/game/festival/lottery/tasks';
import { WishWindow } from '#app/game/festival/lottery/wishes';
import { boatFestival, boatTables } from './table-names';

/**
 * Looks the model up at each call, not while this module loads.
 */
const model = () => DI.ModelMgr.ModelDuanWu;

/** Lottery of the dragon boat festival. Draws cost rice dumplings. */
const zongzi: FestivalLottery = {
  type: boatFestival,
  help: NormalInfoType.shizongzhiwei,
  tables: { prizes: boatTables.prizes, tasks: boatTables.drawTasks, settings: boatTables.settings },
  costKey: 'dragonBoatDrawCost',
  wished: DIEventType.DUAN_WU_LIKE_REWARD_ID,

  askInfo: () => model().CmdActivityDragonBoatDrawInfoReqMsg(),
  askWins: () => model().CmdActivityDragonBoatLikeInfoReqMsg(),
  // If the server accepts, the model dispatches the event named in `wished` with the chosen id.
  wish: refId => model().CmdActivityDragonBoatSelectLikeReqMsg(refId),
  // The model also shows the drawn goods, so callers get only success or failure.
  draw: times => model().CmdActivityDragonBoatLotteryReqMsg(times),
};

export class SelectLikeReward extends WishWindow {
  override readonly lottery = zongzi;

  override getUrl = () => 'ui://端午粽意/组件_端午粽意_食棕知味_选择心仪奖励';
}

export class DuanWuPreview extends PrizeWindow {
  override getUrl = () => 'ui://端午粽意/组件_端午粽意_食棕知味_奖励预览';
}

export class DuanWuDesc extends ChanceWindow {
  override getUrl = () => 'ui://端午粽意/组件_端午粽意_食棕知味_概率';
}

export class DuanWuTask extends DrawTaskWindow {
  override readonly lottery = zongzi;

  override getUrl = () => 'ui://端午粽意/组件_端午粽意_食棕知味_累计抽奖';
}

export class DuanWuEatZongZi extends LotteryPage {
  override readonly lottery = zongzi;
  override readonly windows = {
    wish: SelectLikeReward,
    prizes: DuanWuPreview,
    chances: DuanWuDesc,
    tasks: DuanWuTask,
  };

  override getUrl = () => 'ui://端午粽意/组件_端午粽意_食棕知味';
}
