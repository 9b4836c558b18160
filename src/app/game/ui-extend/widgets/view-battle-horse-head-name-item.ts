/*
 * Adds the name to the war horse widget. It hooks into `showLook`, so the name comes from the same
 * facts as the look.
 */
import type { GoodsFacts } from '../../bag/goods-facts';
import { ViewBattleHorseHeadItem } from './view-battle-horse-head-item';

/** A war horse above its name. */
export class ViewBattleHorseHeadNameItem extends ViewBattleHorseHeadItem {
  static override readonly __cname = 'ViewBattleHorseHeadNameItem';

  protected override showLook(look: GoodsFacts): void {
    super.showLook(look);
    this.tm('lb_name').text = look.name;
  }
}
