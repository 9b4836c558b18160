/*
 * Defines the event's pages by filling in shared festival pages with the activity type, tables and
 * component addresses. The riddle page and its answer sheet share one `riddles` object, which
 * leads requests to the model and hands a riddle to the controller. The controller then adds
 * `MidAutumnAnswer` to the main screen.
 */
import { DI } from '#app/controller/di';
import { FestivalLoginPage } from '#app/game/festival/login-page';
import { FestivalPackPage } from '#app/game/festival/pack-page';
import { RiddlePage } from '#app/game/festival/riddles/page';
import { RiddlePaper } from '#app/game/festival/riddles/paper';
import type { FestivalRiddles } from '#app/game/festival/riddles/riddles';
import { FestivalTierPage } from '#app/game/festival/tier-page';
import { MidAutumnRefName, moonFestival } from './table-names';

export class MidAutumnLogin extends FestivalLoginPage {
  override readonly type = moonFestival;
  override readonly table = MidAutumnRefName.MidAutumnLoginTaskRef;

  override getUrl = () => 'ui://中秋/组件_中秋活动_月圆签到';
}

export class MidAutumnFlower extends FestivalPackPage {
  override readonly type = moonFestival;
  /**
   * Both tables use the same list, and each has its own button key.
   */
  override readonly packs = [
    { table: MidAutumnRefName.MidAutumnRechargeDayRef, key: 'btn_day', list: 'list_limit' },
    { table: MidAutumnRefName.MidAutumnRechargeLimitRef, key: 'btn_activity', list: 'list_limit' },
  ];

  override getUrl = () => 'ui://中秋/组件_中秋活动_花好月圆';
}

export class MidAutumnCharge extends FestivalTierPage {
  override readonly type = moonFestival;
  override readonly table = MidAutumnRefName.MidAutumnRechargeAccumRef;
  override readonly list = 'list_reward';

  override getUrl = () => 'ui://中秋/组件_中秋活动_秋暮夕月';
}

const riddles: FestivalRiddles = {
  type: moonFestival,
  table: MidAutumnRefName.MidAutumnQuestionRef,
  // Looks up the model on each call, so this module can load before the model exists.
  askState: activityId => DI.ModelMgr.ModelMidAutumn.reqMidAutumnQuestionInfo(activityId),
  open: activityId => DI.ModelMgr.ModelMidAutumn.reqMidAutumnQuestionOpen(activityId),
  // Goes through `DI` because the controller's module imports this one. The `!` expects the
  // controller to exist by the time a riddle is shown.
  showAnswer: riddle => DI.CtrlMgr.CtrlMidAutumn!.showAnswer(riddle),
};

/** Riddles on lanterns. */
export class MidAutumnLamp extends RiddlePage {
  override readonly riddles = riddles;

  override getUrl = () => 'ui://中秋/组件_中秋活动_花灯灯谜';
}

export class MidAutumnAnswer extends RiddlePaper {
  override readonly riddles = riddles;

  override getUrl = () => 'ui://中秋/组件_中秋活动_花灯灯谜_答题';
}
