/*
 * Shows the packs of the triple treasure event with a countdown to its end. Everything is set up
 * in `enter`: the end comes from `ModelAct`, the packs from the event's recharge table, and
 * `timeText` writes the remaining time.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import { TimeUtil } from '#app/utils/time-util';
import { offersOfEvent } from '#app/widgets/offers/offer-source';
import { showPacks } from '#app/widgets/offers/show-packs';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { List } from '#platform/ui/list';

/** Packs with triple diamonds, for a few days. */
export class ActivityTripleTreasure extends GameLayerProxy {
  override getUIClass = () => LayerActivityTripleTreasure;
  override getUrl = () => 'ui://三倍元宝/组件_三倍元宝_主界面';
}

const event = CmdActivityTypeEnum.tripleTreasure;

class LayerActivityTripleTreasure extends GameLayer<ActivityTripleTreasure> {
  override readonly tables = ['payChannelRef'] as const;
  override readonly closesForOthers = true;

  override enter(): void {
    const { ModelAct } = DI.ModelMgr;
    const end = ModelAct.getActEndTime(event);
    // Without an end time there is no running event to show, so the layer closes before it sets up
    // the countdown or the list.
    if (!end) {
      this.unload();
      return;
    }
    showTimeLeft(this, this.com.tm('text_time'), end, { write: timeText, onEnd: () => this.unload() });
    const source = offersOfEvent(event, 'tripleTreasureRechargeActivityRef');
    showPacks(this, this.com.tm('list', List), source);
  }
}

/**
 * From a day on, the seconds are dropped: 93,784 seconds give "1天02时03分". Below a day the hours
 * come first: 3,784 seconds give "01时03分04秒". The days aren't padded.
 */
function timeText(seconds: number): string {
  const [days, hours, minutes, rest] = TimeUtil.timeSec2TlTimeData(seconds, [60, 3600, TimeUtil.S_DayTime]);
  const [h, m, s] = [hours, minutes, rest].map(part => String(part).padStart(2, '0'));
  const span = days
    ? StringUtil.format(FW.G_W('{0}天{1}时{2}分'), days, h, m)
    : StringUtil.format(FW.G_W('{0}时{1}分{2}秒'), h, m, s);
  return StringUtil.format(FW.G_W('活动剩余时间：[color=#00ff00]{0}[/color]'), span);
}
