import { TaskType } from '#app/enum/campaign';
import { BountyBase } from './bounty-base';

/** The pass of the endless trial. */
export class BountyGodHero extends BountyBase {
  static override __cname = 'BountyGodHero';

  override readonly page = 0;
  override readonly key = 'shenjiangshilianzhanling';
  override readonly offers = 'rechargeTypeRef_2901';
  override readonly tasks = TaskType.GodHero;
}

export class BountyXuZhou extends BountyBase {
  static override __cname = 'BountyXuZhou';

  override readonly page = 1;
  override readonly key = 'xuzhouzhanling';
  override readonly offers = 'rechargeTypeRef_2801';
  override readonly tasks = TaskType.XuZhou;
}

/** The pass of the gem mine. */
export class BountyGem extends BountyBase {
  static override __cname = 'BountyGem';

  override readonly page = 2;
  override readonly key = 'baoshizhanling';
  override readonly offers = 'rechargeTypeRef_2701';
  override readonly tasks = TaskType.Gem;
}
