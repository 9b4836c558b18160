/*
 * Binds the five generic beast pages to the fiery kirin by giving each the `qilin` adapter and its
 * own layout. Behaviour is inherited; what differs here is data and the window classes a page
 * works with. Those come from the windows module, which imports the adapter but not the pages, so
 * the imports form no circle.
 */
import { BeastArray } from '#app/game/beast-event/array';
import { BeastBoard } from '#app/game/beast-event/board';
import { BeastHunt } from '#app/game/beast-event/hunt';
import { BeastPacks } from '#app/game/beast-event/packs';
import { BeastSpirit } from '#app/game/beast-event/spirit';
import { qilin } from './event';
import {
  QiLingLoveReward,
  QiLingReward,
  QiLingSelectPoint,
  QiLingStageTip,
  QiLingTask,
  QiLingTouziAni,
  QilinChallenge,
} from './windows';

export class QiLinZhenLing extends BeastSpirit {
  override readonly event = qilin;

  override getUrl = () => 'ui://烈焰麒麟/组件_烈焰麒麟_神兽真灵';
}

export class QiLinTanBao extends BeastHunt {
  override readonly event = qilin;
  override readonly picker = QiLingLoveReward;

  override getUrl = () => 'ui://烈焰麒麟/组件_烈焰麒麟_神兽探宝';
}

export class QiLinBaoZhang extends BeastPacks {
  override readonly event = qilin;

  override getUrl = () => 'ui://烈焰麒麟/组件_烈焰麒麟_神兽宝藏';
}

export class QiLinMiZhong extends BeastBoard {
  override readonly event = qilin;
  /**
   * The keys are what BeastBoard looks up, so they must stay; the classes behind them bring this
   * event's layouts.
   */
  override readonly windows = {
    challenge: QilinChallenge,
    mountain: QiLingStageTip,
    faces: QiLingSelectPoint,
    die: QiLingTouziAni,
  };

  override getUrl = () => 'ui://烈焰麒麟/组件_烈焰麒麟_神兽迷踪';
}

export class QiLinZhenFa extends BeastArray {
  override readonly event = qilin;
  override readonly taskPanel = QiLingTask;
  override readonly box = QiLingReward;

  override getUrl = () => 'ui://烈焰麒麟/组件_烈焰麒麟_神兽之阵';
}
