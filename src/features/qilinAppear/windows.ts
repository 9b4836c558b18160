/*
 * Gives the generic windows of the board, hunt and array this event's layouts and the shared
 * `qilin` adapter. They hold no state or logic of their own. The pages receive these classes as
 * values, so a new window also has to be assigned to a page field before it can appear.
 */
import { BoxContent } from '#app/game/beast-event/box-content';
import { FacePicker } from '#app/game/beast-event/face-picker';
import { BeastChallenge, BeastMountain } from '#app/game/beast-event/mountains';
import { BeastTask } from '#app/game/beast-event/task';
import { TumblingDie } from '#app/game/beast-event/tumbling-die';
import { WishPicker } from '#app/game/beast-event/wish-picker';
import { qilin } from './event';

export class QilinChallenge extends BeastChallenge {
  override readonly event = qilin;

  override getUrl = () => 'ui://烈焰麒麟/组件_烈焰麒麟_神兽迷踪_挑战';
}

export class QiLingStageTip extends BeastMountain {
  override readonly event = qilin;

  override getUrl = () => 'ui://烈焰麒麟/组件_烈焰麒麟_神兽迷踪_关卡';
}

export class QiLingSelectPoint extends FacePicker {
  override readonly event = qilin;

  override getUrl = () => 'ui://烈焰麒麟/组件_烈焰麒麟_神兽迷踪_选择点数';
}

export class QiLingTouziAni extends TumblingDie {
  override readonly event = qilin;

  override getUrl = () => 'ui://烈焰麒麟/组件_烈焰麒麟_骰子动画';
}

/**
 * Used by the hunt page as its `picker`. An accepted wish goes through `qilin.wish`, which
 * announces it by event.
 */
export class QiLingLoveReward extends WishPicker {
  override readonly event = qilin;

  override getUrl = () => 'ui://烈焰麒麟/组件_烈焰麒麟_神兽探宝_心仪奖励';
}

export class QiLingTask extends BeastTask {
  override readonly event = qilin;

  override getUrl = () => 'ui://烈焰麒麟/组件_烈焰麒麟_神兽之阵_任务';
}

export class QiLingReward extends BoxContent {
  override readonly event = qilin;

  override getUrl = () => 'ui://烈焰麒麟/组件_烈焰麒麟_神兽之阵_奖励';
}
