/*
 * Defines the festival's pages for logins, packs, recharge tiers and riddles by giving shared page
 * classes their tables and components. The riddle page and its answer paper work on one common
 * `riddles` object, which links them to the model and the controller.
 */
import { DI } from '#app/controller/di';
import { FestivalLoginPage } from '#app/game/festival/login-page';
import { FestivalPackPage } from '#app/game/festival/pack-page';
import { RiddlePage } from '#app/game/festival/riddles/page';
import { RiddlePaper } from '#app/game/festival/riddles/paper';
import type { FestivalRiddles } from '#app/game/festival/riddles/riddles';
import { FestivalTierPage } from '#app/game/festival/tier-page';
import { PandaRefName, pandaFestival } from './table-names';

export class PandaLogin extends FestivalLoginPage {
  override readonly type = pandaFestival;
  override readonly table = PandaRefName.PandaLoginTaskRef;

  override getUrl = () => 'ui://熊猫/组件_熊猫_登录豪礼';
}

export class PandaFlower extends FestivalPackPage {
  override readonly type = pandaFestival;
  /**
   * Both tabs fill the same list, `list_limit`, from different tables.
   */
  override readonly packs = [
    { table: PandaRefName.PandaRechargeDayRef, key: 'btn_day', list: 'list_limit' },
    { table: PandaRefName.PandaRechargeLimitRef, key: 'btn_activity', list: 'list_limit' },
  ];

  override getUrl = () => 'ui://熊猫/组件_熊猫_熊猫礼包';
}

export class PandaCharge extends FestivalTierPage {
  override readonly type = pandaFestival;
  override readonly table = PandaRefName.PandaRechargeAccumRef;
  override readonly list = 'list_reward';
  /**
   * Pairs the text field `lb_recharge` with the key `count`.
   */
  override readonly sum = ['lb_recharge', 'count'] as const;

  override getUrl = () => 'ui://熊猫/组件_熊猫_庆典累充';
}

const riddles: FestivalRiddles = {
  type: pandaFestival,
  table: PandaRefName.PandaQuestionRef,
  // The model and controller are looked up at each call. This lets the object be created while
  // modules load, and spares an import of the controller's module, which itself imports this one.
  askState: activityId => DI.ModelMgr.ModelPanda.reqQuestionInfo(activityId),
  open: activityId => DI.ModelMgr.ModelPanda.reqQuestionOpen(activityId),
  // Leads through the controller to `PandaAnswer`, so the controller must be registered by then.
  showAnswer: riddle => DI.CtrlMgr.CtrlPanda!.showAnswer(riddle),
};

/** Riddle page, on bamboo lamps. */
export class PandaLamp extends RiddlePage {
  override readonly riddles = riddles;

  override getUrl = () => 'ui://熊猫/组件_熊猫_熊猫解谜';
}

export class PandaAnswer extends RiddlePaper {
  override readonly riddles = riddles;

  override getUrl = () => 'ui://熊猫/组件_熊猫_熊猫解谜_答题';
}
