import type { CmdMonsterVO } from '#app/generated/messages';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import type { UIObject } from '#platform/ui/ui-object';
import { isOwn } from '../hero-order';
import { CampFilter } from './camp-filter';
import type { FormationMode } from './formation-mode';
import { type LineUp, reliefSlot } from './line-up';
import { inListOrder } from './placing-rules';

/** List of available heroes below the field. */
export class HeroStrip {
  private readonly list: List;
  private readonly camps: CampFilter;
  private mode!: FormationMode;
  private lineUp!: LineUp;

  /** @param onTap - called when a hero is tapped */
  constructor(
    private readonly com: Component,
    onTap: (hero: CmdMonsterVO) => void,
  ) {
    this.list = com.tm('list_heros', List);
    this.list.initVirtualList(this, this.renderListItem, (_index, _row, hero: CmdMonsterVO) => onTap(hero));
    this.camps = new CampFilter(com, undefined, () => this.show(this.mode, this.lineUp));
  }

  /** Lists the heroes for a team. Those of the saved team come first. */
  show(mode: FormationMode, lineUp: LineUp): void {
    this.mode = mode;
    this.lineUp = lineUp;
    this.camps.limitTo(mode.onlyCamp);
    this.com.setSelectedIndex('阵型', this.camps.camp);
    this.list.update(inListOrder(mode.getTlHeros().filter(this.camps.has), lineUp));
    this.list.scrollToView(0, false, true);
  }

  /** Updates the marks of heroes in the team. The order doesn't change, so that the player finds them again. */
  refresh(): void {
    this.list.refreshVirtualList();
  }

  /** Scrolls to a hero of this kind who isn't in the team and returns his card. */
  find(monsterRefId: number): UIObject | undefined {
    const heroes = this.list.getItemDatas<CmdMonsterVO>();
    const index = heroes.findIndex(
      hero => hero.monsterRefId === monsterRefId && this.lineUp.slotOf(hero) < 0,
    );
    if (index < 0) return undefined;
    this.list.scrollToView(index);
    return this.list.getChildAt(this.list.itemIndexToChildIndex(index));
  }

  private renderListItem(_index: number, row: Component, hero: CmdMonsterVO): void {
    const place = this.lineUp.slotOf(hero);
    const life = this.mode.getHpRatio(hero);
    const card = row.tm('com', ViewHeroItem);
    if (card.vo !== hero) card.updateByVo(hero);
    row.setSelectedPage('选中', place >= 0 || this.mode.isElsewhere(hero));
    row.setSelectedPage('援军', !isOwn(hero));
    row.setSelectedPage('真援军', place === reliefSlot);
    row.setSelectedPage('阵亡', this.mode.isDead(hero));
    row.setSelectedPage('显示血量', life !== undefined);
    row.tm('pb_blood', ProgressBar).value = life ?? 1;
  }
}
