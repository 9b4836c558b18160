import { ViewExtend } from '#app/base/view-extend';
import type { CmdMonsterVO } from '#app/generated/messages';
import { FW } from '#framework/fw';
import { DropDown } from '#platform/ui/drop-down';

/** Number of stars from which a hero may fight for any camp. */
const freeStar = 13;
/** Number of camps, from the first, that all heroes may fight for. */
const openCamps = 3;

type Picked = (name: string, index: number) => void;

/**
 * Drop-down list.
 *
 * ```ts
 * com.tm('com_city', ViewPullDown).init(names, (name, index) => this.choose(index), chosen);
 * ```
 */
export class ViewPullDown extends ViewExtend {
  static readonly urls = ['ui://角色系统/组件_下拉'];

  static readonly __cname: string = 'ViewPullDown';

  private onPicked: Picked = () => {};
  private chosen = -1;
  /** Indexes that can't be chosen. `onPicked` is still called, so that the screen can show the reason. */
  private closed: readonly number[] = [];

  private get list(): DropDown {
    return this.tm('list', DropDown);
  }

  override setupAfterAdd(): void {
    this.list.setOn('changed', this.pick, this);
  }

  /**
   * @param picked - called for every choice, also for one that isn't allowed
   * @param hero - set it if the names are camps. It determines which of them are allowed
   * @param ownCamp - the hero's original camp
   */
  init(
    names: readonly string[],
    picked: Picked,
    selectedIndex = -1,
    hero?: Pick<CmdMonsterVO, 'star'> | null,
    ownCamp = -1,
  ): void {
    const isBound = !!hero && hero.star < freeStar;
    this.closed = isBound
      ? [...names.keys()].filter(index => index >= openCamps && index !== ownCamp - 1)
      : [];
    this.onPicked = picked;
    this.chosen = selectedIndex;
    this.list.items = names;
    this.list.selectedIndex = selectedIndex;
    if (selectedIndex < 0) this.list.text = FW.G_W('请选择');
  }

  private pick(): void {
    const { list } = this;
    const index = list.selectedIndex;
    const name = list.items[index];
    if (this.closed.includes(index)) list.selectedIndex = this.chosen;
    else this.chosen = index;
    this.onPicked(name, index);
  }
}
