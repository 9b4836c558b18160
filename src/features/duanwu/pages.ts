/*
 * Three festival pages that consist of configuration only. Their behaviour is inherited, and the
 * fields name the tables to show and the elements of the design to show them in.
 */
import { FestivalLoginPage } from '#app/game/festival/login-page';
import { FestivalPackPage } from '#app/game/festival/pack-page';
import { FestivalTierPage } from '#app/game/festival/tier-page';
import { boatFestival, boatTables } from './table-names';

export class DuanWuLogin extends FestivalLoginPage {
  override readonly type = boatFestival;
  override readonly table = boatTables.login;

  override getUrl = () => 'ui://端午粽意/组件_端午粽意_粽香登录';
}

export class DuanWuNongQing extends FestivalPackPage {
  override readonly type = boatFestival;
  override readonly time = 'lb_time';
  /**
   * Each table has its own button and list, so both kinds of packs share one page.
   */
  override readonly packs = [
    { table: boatTables.dailyPacks, key: 'btn_daily', list: 'list' },
    { table: boatTables.packs, key: 'btn_active', list: 'list2' },
  ];

  override getUrl = () => 'ui://端午粽意/组件_端午粽意_浓情端午';
}

export class DuanWuZongYi extends FestivalTierPage {
  override readonly type = boatFestival;
  override readonly table = boatTables.tiers;
  override readonly list = 'list';
  /**
   * Without `as const` the type would widen to `string[]` and lose the pair's length and literals.
   */
  override readonly sum = ['lb_record', 'sum'] as const;
  override readonly isSumInJade = true;
  override readonly time = 'lb_time';

  override getUrl = () => 'ui://端午粽意/组件_端午粽意_棕意豪情';
}
