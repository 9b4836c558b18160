/*
 * Fits the five shared pages of a board event to this one. The subclasses add no logic: they give
 * their base the common `godBeast` object and the layout to load. The hunt, the board and the
 * array also name the window classes to use with them.
 */
import { BeastArray } from '#app/game/beast-event/array';
import { BeastBoard } from '#app/game/beast-event/board';
import { BeastHunt } from '#app/game/beast-event/hunt';
import { BeastPacks } from '#app/game/beast-event/packs';
import { BeastSpirit } from '#app/game/beast-event/spirit';
import { godBeast } from './event';
import {
  GodBeastChallenge,
  GodBeastLuck,
  GodBeastReward,
  GodBeastSelectPoint,
  GodBeastStage,
  GodBeastTask,
  GodBeastTouziAni,
} from './windows';

export class GodBeastZhenLing extends BeastSpirit {
  override readonly event = godBeast;

  override getUrl = () => 'ui://神兽驱邪/组件_神兽驱邪_神兽真灵';
}

export class GodBeastTanBao extends BeastHunt {
  override readonly event = godBeast;
  override readonly picker = GodBeastLuck;

  override getUrl = () => 'ui://神兽驱邪/组件_神兽驱邪_神兽探宝';
}

export class GodBeastBaoZang extends BeastPacks {
  override readonly event = godBeast;

  override getUrl = () => 'ui://神兽驱邪/组件_神兽驱邪_神兽宝藏';
}

export class GodBeastMiZong extends BeastBoard {
  override readonly event = godBeast;
  /**
   * The values are classes, not instances, and the keys tell `BeastBoard` which window serves
   * which purpose.
   */
  override readonly windows = {
    challenge: GodBeastChallenge,
    mountain: GodBeastStage,
    faces: GodBeastSelectPoint,
    die: GodBeastTouziAni,
  };

  override getUrl = () => 'ui://神兽驱邪/组件_神兽驱邪_神兽迷踪';
}

export class GodBeastZhenFa extends BeastArray {
  override readonly event = godBeast;
  /**
   * Two separate windows serve the array: this one for tasks, `box` for the contents of reward
   * boxes.
   */
  override readonly taskPanel = GodBeastTask;
  override readonly box = GodBeastReward;

  override getUrl = () => 'ui://神兽驱邪/组件_神兽驱邪_神兽之阵';
}
