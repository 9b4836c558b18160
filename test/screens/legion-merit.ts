/*
 * Shows a ranking by merit and repeats one entry in a separate row for the player. List rows and
 * the own row are both filled by `showMerit`, so they must offer the same children and
 * controllers.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import type { UIObject } from '#platform/ui/ui-object';

export interface Merit {
  name: string;
  power: string;
  merit: number;
  state: '可领取' | '已领取' | '未达成';
}

/** A tab page. Its screen adds it with `addTab(LegionMerit, merits)`. */
export class LegionMerit extends GameTabProxy<readonly Merit[]> {
  override getUIClass = () => TabLegionMerit;
  override getUrl = () => 'ui://示例/组件_军团_军功';
}

class TabLegionMerit extends GameTab<LegionMerit> {
  override init(merits: readonly Merit[]): void {
    const list = this.com.tm('list_rank', List);
    list.initVirtualList(this, this.showMerit);
    list.update(merits);
    const own = this.com.tm('com_own');
    // The last entry serves as the own one, so `merits` must not be empty. Of 20 entries it has
    // index 19 and shows rank 20.
    this.showMerit(merits.length - 1, own, merits[merits.length - 1]);
    // Has to follow `showMerit`, which sets the same controller by rank.
    own.setSelectedPage('名次', '我');
  }

  private showMerit(index: number, row: UIObject, { name, power, merit, state }: Merit): void {
    row.setSelectedPage('名次', index < 3 ? index : '其他');
    row.setSelectedPage('状态', state);
    row.tm('text_rank').text = `${index + 1}`;
    row.tm('text_name').text = name;
    row.tm('text_power').text = power;
    row.tm('com_head.img_head').icon = `头像_${name}`;
    row.tm('bar_merit', ProgressBar).value = merit;
  }
}
