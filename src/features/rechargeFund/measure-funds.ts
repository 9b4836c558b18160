/*
 * Defines five funds that differ in their recharge type and in the text of a step's aim; the rest
 * is inherited from `RechargeFundBase`. A new text needs the same placeholders, {0} to {2}.
 */
import { RechargeType } from '#app/enum/recharge';
import { RechargeFundBase } from './recharge-fund-base';

export class RechargeFundLevel extends RechargeFundBase {
  override readonly rechargeType = RechargeType.FundLevel;
  override readonly aim = '已达到{0}级 ({1}/{2})';
}

export class RechargeFundTower extends RechargeFundBase {
  override readonly rechargeType = RechargeType.FundClimbTower;
  override readonly aim = '已达到{0}层 ({1}/{2})';
}

export class RechargeFundMopUp extends RechargeFundBase {
  override readonly rechargeType = RechargeType.FundMainStage;
  /**
   * Here {0} is the number of a particular stage, not a count of wins.
   */
  override readonly aim = '通关征战第{0}关 ({1}/{2})';
}

export class RechargeFundLeitai extends RechargeFundBase {
  override readonly rechargeType = RechargeType.leitaijijin;
  override readonly aim = '擂台挑战{0}次 ({1}/{2})';
}

export class RechargeFundQianli extends RechargeFundBase {
  override readonly rechargeType = RechargeType.qianlijijin;
  override readonly aim = '千里单骑关卡胜利{0}次 ({1}/{2})';
}
