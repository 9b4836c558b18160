/*
 * Gives seven shared windows their layouts for this event and connects them to `godBeast`. Nothing
 * is opened here: the pages for the hunt, the board and the array receive these classes as fields.
 * Imports run one way, from `event.ts` to the windows, then to the pages and the main screen, so
 * `godBeast` exists before a window class is defined.
 */
import { BoxContent } from '#app/game/beast-event/box-content';
import { FacePicker } from '#app/game/beast-event/face-picker';
import { BeastChallenge, BeastMountain } from '#app/game/beast-event/mountains';
import { BeastTask } from '#app/game/beast-event/task';
import { TumblingDie } from '#app/game/beast-event/tumbling-die';
import { WishPicker } from '#app/game/beast-event/wish-picker';
import { godBeast } from './event';

export class GodBeastChallenge extends BeastChallenge {
  override readonly event = godBeast;

  override getUrl = () => 'ui://神兽驱邪/组件_神兽驱邪_神兽迷踪_挑战';
}

export class GodBeastStage extends BeastMountain {
  override readonly event = godBeast;

  override getUrl = () => 'ui://神兽驱邪/组件_神兽驱邪_神兽迷踪_关卡';
}

export class GodBeastSelectPoint extends FacePicker {
  override readonly event = godBeast;

  override getUrl = () => 'ui://神兽驱邪/组件_神兽驱邪_神兽迷踪_选择点数';
}

export class GodBeastTouziAni extends TumblingDie {
  override readonly event = godBeast;

  override getUrl = () => 'ui://神兽驱邪/组件_神兽驱邪_骰子动画';
}

/**
 * Handed to the hunt page as its `picker`; the other windows belong to the board and the array.
 */
export class GodBeastLuck extends WishPicker {
  override readonly event = godBeast;

  override getUrl = () => 'ui://神兽驱邪/组件_神兽驱邪_神兽探宝_心仪奖励';
}

export class GodBeastTask extends BeastTask {
  override readonly event = godBeast;

  override getUrl = () => 'ui://神兽驱邪/组件_神兽驱邪_神兽之阵_任务';
}

export class GodBeastReward extends BoxContent {
  override readonly event = godBeast;

  override getUrl = () => 'ui://神兽驱邪/组件_神兽驱邪_神兽之阵_奖励';
}
