import { DI } from '#app/controller/di';
import { CmdSilkCamelStatus } from '#app/generated/enums';
import type { CmdSilkCamel } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { showGoods } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { Tween } from '#platform/ui/tween';
import { cargoOf } from '../amounts';
import { blessingOf, sun } from '../settings';

/** Scroll position at the start of the road and length of the road, in pixels, and seconds of the scroll animation. */
const [eyeStart, eyeWay, eyeSeconds] = [1446, 1800, 0.5];

/** The player's own caravans: their goods, their arrival, and a button that scrolls to them. */
export class OwnCaravans {
  /** Index of the caravan that was searched last. */
  private autoIndex = -1;
  /** Whether to scroll to it when its trade road has loaded. */
  private autoMove = false;

  constructor(private readonly com: Component) {}

  private get all(): readonly CmdSilkCamel[] {
    return DI.ModelMgr.ModelSilk.silkInfo?.myCamel ?? [];
  }

  /** Shows the goods of all caravans. Robbed ones bring less. */
  show(): void {
    const cargo = this.all.flatMap(({ camelLevel, status }) => {
      const { reward = [] } = DI.Ref.RefMgrsilkCamelRef.getRef('level', camelLevel) ?? {};
      return cargoOf(reward, status === CmdSilkCamelStatus.beAttackSuccess, blessingOf(sun));
    });
    showGoods(this.com.tm('list_reward', List), cargo);
    this.showTime();
  }

  /** Shows the time until the last caravan arrives. */
  showTime(): void {
    const last = this.all.at(-1);
    this.com.tm('lb_lessTime').text = last
      ? TimeUtil.timeSec2HMSStr2(Math.max(Math.ceil(last.endTime - TimeUtil.now() / 1000), 0))
      : FW.G_W('无商队');
  }

  /** Scrolls to the player's next caravan and switches to its trade road if necessary. */
  findNext(): void {
    const { all } = this;
    if (!all.length) {
      DI.showTipFW('当前无商队,请先开始运输！');
      return;
    }
    const { ModelSilk } = DI.ModelMgr;
    this.autoIndex = (this.autoIndex + 1) % all.length;
    const { scene } = all[this.autoIndex];
    this.autoMove = true;
    if (scene === ModelSilk.silkInfo?.scene) this.follow();
    else void ModelSilk.cmdSilkInfoCSReqMsg(scene);
  }

  /** Scrolls to the searched caravan. Call it when a trade road has loaded. */
  follow(): void {
    const caravan = this.autoMove ? this.all[this.autoIndex] : undefined;
    this.autoMove = false;
    if (!caravan) return;
    const { startTime, endTime } = caravan;
    const share = (TimeUtil.now() / 1000 - startTime) / (endTime - startTime);
    const pane = this.com.tm('list', Component).scrollPane!;
    Tween.to(pane.posX, Math.max(eyeStart - eyeWay * share, 0), eyeSeconds, {
      target: this.com,
      ease: 'linear',
      onStep: x => pane.setPosX(x),
    });
  }
}
