/*
 * Configures the shared pass screen for three features by filling in the abstract fields of
 * `BountyBase`. The four values of a class belong together: a wrong one would show or sell one
 * pass with the tasks of another.
 */
import { TaskType } from '#app/enum/campaign';
import { BountyBase } from './bounty-base';

/** The pass of the endless trial. */
export class BountyGodHero extends BountyBase {
  override readonly bountyType = 1;
  override readonly rechargeType = 'shenjiangshilianzhanling';
  override readonly offers = 'rechargeTypeRef_2901';
  override readonly taskType = TaskType.GodHero;
}

/**
 * Covers the tasks of `TaskType.XuZhou` and uses the second page of the design, index 1.
 */
export class BountyXuZhou extends BountyBase {
  override readonly bountyType = 2;
  override readonly rechargeType = 'xuzhouzhanling';
  override readonly offers = 'rechargeTypeRef_2801';
  override readonly taskType = TaskType.XuZhou;
}

/** The pass of the gem mine. */
export class BountyGem extends BountyBase {
  override readonly bountyType = 3;
  override readonly rechargeType = 'baoshizhanling';
  override readonly offers = 'rechargeTypeRef_2701';
  override readonly taskType = TaskType.Gem;
}
