import { DI } from '#app/controller/di';
import { eActivityCopyPrice } from '#app/enum/shop';
import type { GuildBossPlayerInfo } from '#app/generated/messages';
import { unlessDayChanged } from '#app/widgets/trade/unless-day-changed';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { BigNum } from '#libutil/big-num';
import { askToConfirm } from '../ask-to-confirm';
import { askToPay, nthPrice } from './ask-to-pay';

/** The player's attempts against the boss today. */
export class BossAttempts {
  leftCount = 0;
  /** Maximum number of attempts that the player can buy per day. `undefined` until the server has answered. */
  maxPurchases: number | undefined;
  private chargeCount = 0;
  private maxDamage = 0;

  update({ leftCount, chargeCount, historyMaxDamage }: GuildBossPlayerInfo): void {
    this.leftCount = leftCount;
    this.chargeCount = chargeCount;
    this.maxDamage = historyMaxDamage;
  }

  get leftChargeTime(): number {
    return Math.max((this.maxPurchases ?? 0) - this.chargeCount, 0);
  }

  get canFight(): boolean {
    return this.leftCount > 0;
  }

  get canSweep(): boolean {
    return this.canFight && this.maxDamage > 0;
  }

  /**
   * Whether the player has neither attempts nor purchases left. If so, also shows a message, once both numbers are
   * known.
   */
  areOver(): boolean {
    const areOver = this.leftCount <= 0 && this.leftChargeTime <= 0;
    if (areOver && this.maxPurchases !== undefined) DI.showTipFW('今日挑战已达到上限');
    return areOver;
  }

  /** Offers another attempt. All others have to be used first. */
  buy(bossRefId: number, onBought: () => void): void {
    if (this.leftCount > 0) {
      DI.showTipFW('挑战次数为0时可购买');
      return;
    }
    if (this.areOver()) return;
    const pay = async () => {
      if (await DI.ModelMgr.ModelGuild.CmdGuildBossChargeCountReqMsg(bossRefId)) onBought();
    };
    const askAnew = () => this.buy(bossRefId, onBought);
    askToPay(FW.G_W('是否花费{0}{1}购买1点挑战次数'), this.price, unlessDayChanged(pay, askAnew));
  }

  /** Repeats the result of the player's best battle. Offers to buy an attempt if none is left. */
  sweep(bossRefId: number): void {
    if (this.areOver()) return;
    if (!this.maxDamage) {
      DI.showTipFW('需进行挑战后方可扫荡');
      return;
    }
    const { ModelGuild } = DI.ModelMgr;
    const damage = `[color=#18bc1c]${BigNum.shortNumNew(this.maxDamage)}[/color]`;
    if (this.canFight) {
      const question = StringUtil.format(FW.G_W('确定根据最高伤害量{0}扫荡一次吗？'), damage);
      askToConfirm(question, () => ModelGuild.CmdGuildBossSweepReqMsg(bossRefId));
      return;
    }
    const question = '挑战次数不足，是否花费{0}{1}购买挑战次数并扫荡？扫荡根据最高伤害量{2}进行结算）';
    const pay = async () => {
      if (await ModelGuild.CmdGuildBossChargeCountReqMsg(bossRefId)) {
        await ModelGuild.CmdGuildBossSweepReqMsg(bossRefId);
      }
    };
    const askAnew = () => this.sweep(bossRefId);
    askToPay(FW.G_W(question), this.price, unlessDayChanged(pay, askAnew), damage);
  }

  private get price(): number {
    return nthPrice(eActivityCopyPrice.GUILD_BOSS_CHANLLENGE, this.chargeCount + 1);
  }
}
