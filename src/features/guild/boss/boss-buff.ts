/*
 * Shows the attack buff of the guild and sells its next level. `refreshBuffUI` stores the latest
 * buff, lists its gains and starts the countdown; the button reads that stored buff, so it can't
 * sell anything before the first refresh. The list and the question both take their numbers from
 * `getBuffShowData`. A purchase doesn't touch the view: the new level shows with the next call of
 * `refreshBuffUI`.
 */
import { DI } from '#app/controller/di';
import { eActivityCopyPrice } from '#app/enum/shop';
import type { CmdGuildBossBuffInfo } from '#app/generated/messages';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { TimeUtil } from '#app/utils/time-util';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { AnyView } from '#framework/ui/ui-base';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { guildSetting } from '../settings';
import { askToPay, nthPrice } from './ask-to-pay';

interface Gain {
  name: string;
  value: string;
}

/** Attack buff for all members of the guild, and the button that raises it for diamonds. */
export class BossBuff {
  private curBuffInfo: CmdGuildBossBuffInfo | undefined;

  constructor(private readonly view: AnyView) {
    const { com } = view;
    com.tm('list_buff', List).init(undefined, (_index, line: Component, { name, value }: Gain) => {
      line.tm('lb_buff_name').text = StringUtil.format(FW.G_W('全联盟{0}:'), name);
      line.tm('lb_buff_value').text = `+${value}`;
    });
    com.tm('btn_encourage').setClick(this.onClickEncourage, this);
    com.tm('lb_buff_timer').text = '';
  }

  refreshBuffUI(buff: CmdGuildBossBuffInfo | null | undefined): void {
    if (!buff) return;
    this.curBuffInfo = buff;
    const list = this.view.com.tm('list_buff', List);
    const gains = getBuffShowData(buff.buffLevel);
    list.update(gains);
    list.scrollToView(gains.length - 1);
    const { effectLeftSecond } = buff;
    // Without a buff there is nothing to count down.
    const end = effectLeftSecond && DI.ModelMgr.ModelTime.serverTime + effectLeftSecond;
    showTimeLeft(this.view, this.view.com.tm('lb_buff_timer'), end, {
      write: TimeUtil.timeSec2HMSStr22,
      // Asks the server for the state after the end instead of resetting the level here.
      onEnd: () => {
        DI.showTipFW('buff已失效');
        void DI.ModelMgr.ModelGuild.CmdGuildBossBuffInfoReqMsg();
      },
    });
  }

  private onClickEncourage(): void {
    if (!this.curBuffInfo) {
      DI.showTipFW('不存在buff信息');
      return;
    }
    const { buffLevel } = this.curBuffInfo;
    const next = buffLevel + 1;
    // With 5 entries in `effectTimes`, a buff of level 4 can still be raised to 5, but at 5 the
    // purchase stops.
    if (next > highestLevel()) {
      DI.showTipFW('已达到最大鼓舞次数');
      return;
    }
    const gains = getBuffShowData(next).map(({ name, value }) =>
      StringUtil.format(FW.G_W('全联盟{0}{1}'), name, `[color=#18bc1c]+${value}[/color]`),
    );
    askToPay(
      FW.G_W('是否消耗{0}{1}激活全联盟攻击提升buff\n(激活后效果为{2})'),
      nthPrice(eActivityCopyPrice.GUILD_BOSS_BUFF, next),
      () => {
        // Another member may have raised the price while the question was open.
        if (this.curBuffInfo?.buffLevel !== buffLevel) this.onClickEncourage();
        else void DI.ModelMgr.ModelGuild.CmdGuildBossChargeBuffReqMsg();
      },
      gains.join('，'),
    );
  }
}

const highestLevel = (): number => guildSetting('effectTimes').length;

/** Returns the bonus at a level of the buff. */
function getBuffShowData(level: number): Gain[] {
  // A level above the highest counts as the highest. An `addValue` of 500 at level 3 gives 500 * 3
  // / 100, shown as 15%. An effect without `addValue` shows `incValue` times the level, rounded
  // down and without a percent sign.
  const times = Math.min(level, highestLevel());
  const effects = guildSetting('bossBuffEffect');
  return effects.map(({ type, addValue = 0, incValue = 0 }) => ({
    name: FW.G_W(GameConsts.getAttrName(type)),
    value: addValue ? `${(addValue * times) / 100}%` : String(Math.floor(incValue * times)),
  }));
}
